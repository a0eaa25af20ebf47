import { useState } from 'react'
import { showToast } from '../views/toast'
import { DropdownField, FormStack, LabeledField, ValueRow } from './fields'

export function form() {
  return <Form />
}

function Form() {
  const [name, setName] = useState('')
  const [password, setPassword] = useState('hemmelig')
  const [note, setNote] = useState('出生时间来自出生证明。')
  const [house, setHouse] = useState('placidus')
  return (
    <FormStack>
      <LabeledField label="姓名" value={name} onChange={setName} hint="请输入姓名" maxLength={20} />
      <LabeledField
        label="账号"
        value="12"
        onChange={() => {}}
        error="账号至少需要 4 个字符，只能使用字母、数字和下划线。"
      />
      <LabeledField label="密码" type="password" value={password} onChange={setPassword} />
      <LabeledField label="备注" value={note} onChange={setNote} rows={3} />
      <LabeledField label="编号" value="CY-0001" />
      <ValueRow label="出生时间" value="1990年6月15日 08:30" onClick={() => showToast('选择时间')} />
      <ValueRow
        label="出生地"
        icon="place"
        value="新疆维吾尔自治区 · 克孜勒苏柯尔克孜自治州 · 阿克陶县"
        onClick={() => showToast('选择地点')}
      />
      <DropdownField
        label="宫位制"
        value={house}
        onChange={setHouse}
        items={[
          { value: 'placidus', label: '普拉西度' },
          { value: 'koch', label: '科赫' },
          { value: 'wholeSign', label: '整宫制' },
        ]}
      />
    </FormStack>
  )
}
