using System.Reflection;
using System.Reflection.Emit;

namespace Stage;

/// <summary>Reads the compiled code of a method to find the methods that it calls.</summary>
internal static class MethodCalls
{
    private const byte LongCode = 0xFE;

    private static readonly OperandType[] Short = new OperandType[256];
    private static readonly OperandType[] Long = new OperandType[256];

    static MethodCalls()
    {
        foreach (var field in typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static))
            if (field.GetValue(null) is OpCode code)
                (code.Size == 1 ? Short : Long)[code.Value & 0xFF] = code.OperandType;
    }

    /// <summary>Returns the metadata numbers of the methods that this code calls.</summary>
    public static IEnumerable<int> Of(byte[] code)
    {
        for (var at = 0; at < code.Length;)
        {
            var isLong = code[at] == LongCode;
            var operand = isLong ? Long[code[at + 1]] : Short[code[at]];
            at += isLong ? 2 : 1;
            if (operand == OperandType.InlineMethod)
                yield return BitConverter.ToInt32(code, at);
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}
