import { type Area, LIFE_AREAS } from '../../../records/homeReport'
import { Icon } from '../../kit/graphics/Icon'
import { areaColours } from '../areaLooks'
import css from './FocusTiles.module.css'

const TILES = ['career', 'love', 'wealth', 'overall'] as const satisfies readonly Area[]

/** Four ways into what was read. */
export function FocusTiles({ onOpen }: { readonly onOpen: (area: Area) => void }) {
  return (
    <div className={css.tiles} data-key="horoscope-focus-section">
      {TILES.map((area) => (
        <button
          key={area}
          type="button"
          className={css.tile}
          style={areaColours(area)}
          data-key={`horoscope-focus-${area}`}
          onClick={() => onOpen(area)}
        >
          <span className={css.picture}>
            <Icon name={area} size={76} />
          </span>
          <Icon name={area} size={20} />
          <span className={css.name}>{LIFE_AREAS[area].name}</span>
          <span>去解析</span>
        </button>
      ))}
    </div>
  )
}
