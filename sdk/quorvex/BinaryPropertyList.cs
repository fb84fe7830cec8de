/*
 * Turns a binary property list into a flat dictionary of strings. Read starts from the trailer at
 * the end of the data, opens the root object and resolves each key and value through the offset
 * table. Containers nested in the root are not followed and become empty strings. Call IsBinary
 * first, because Read does not check the signature.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Text;

namespace Zentrik.HyperCasual;

/// <summary>The binary format of a property list: numbered objects, a table of their offsets, and a trailer of 32 bytes.</summary>
internal static class BinaryPropertyList
{
    private const int TrailerLength = 32;

    public static bool IsBinary(byte[] bytes) => bytes.AsSpan().StartsWith("bplist00"u8);

    public static Dictionary<string, string> Read(byte[] bytes)
    {
        // Bytes 16 to 23 hold the number of the root object. Data shorter than the trailer throws.
        var trailer = bytes.AsSpan(bytes.Length - TrailerLength);
        var list = new Objects(bytes, trailer[6], trailer[7], ReadInt(trailer[24..]));
        var values = new Dictionary<string, string>();
        var (kind, count, at) = list.Open(ReadInt(trailer[16..]));
        if (kind != 0xD)
            return values;
        // The references to the keys precede those to the values: with 3 pairs, key 0 is at index
        // 0 and its value at index 3. A repeated key keeps its last value.
        for (var i = 0; i < count; i++)
            values[list.GetText(list.GetReference(at, i))] = list.GetText(list.GetReference(at, count + i));
        return values;
    }

    /// <summary>
    /// Reads big-endian and uses at most 8 bytes, so 01 02 gives 258. A value above the range of
    /// int throws instead of wrapping.
    /// </summary>
    private static int ReadInt(ReadOnlySpan<byte> bytes)
    {
        long value = 0;
        foreach (var part in bytes[..Math.Min(bytes.Length, 8)])
            value = value << 8 | part;
        return checked((int)value);
    }

    private sealed class Objects(byte[] bytes, int offsetSize, int referenceSize, int offsetTable)
    {
        public int GetReference(int at, int index) => ReadInt(bytes.AsSpan(at + index * referenceSize, referenceSize));

        /// <summary>Returns an object's type, its size and the offset of its content.</summary>
        public (int Kind, int Count, int At) Open(int number)
        {
            var at = ReadInt(bytes.AsSpan(offsetTable + number * offsetSize, offsetSize));
            var kind = bytes[at] >> 4;
            var count = bytes[at++] & 0xF;
            // For kinds 0 to 3 the low four bits are not a size, so 15 has no special meaning
            // there.
            if (count != 0xF || kind is 0 or 1 or 2 or 3)
                return (kind, count, at);
            // Sizes of 15 or more are stored in a separate integer. Reads the size from there.
            var length = 1 << (bytes[at++] & 0xF);
            // For example, 5F 10 14 gives kind 5 and size 20, with the content right after these
            // three bytes.
            return (kind, ReadInt(bytes.AsSpan(at, length)), at + length);
        }

        public string GetText(int number)
        {
            var (kind, count, at) = Open(number);
            switch (kind)
            {
                case 0 when count is 8 or 9:
                    return count == 9 ? bool.TrueString : bool.FalseString;
                case 1:
                    long whole = 0;
                    // The low bits are an exponent: 2 means 4 bytes.
                    foreach (var part in bytes.AsSpan(at, 1 << count))
                        whole = whole << 8 | part;
                    return whole.ToString(CultureInfo.InvariantCulture);
                case 2:
                    var real = count == 2
                        ? BinaryPrimitives.ReadSingleBigEndian(bytes.AsSpan(at))
                        : BinaryPrimitives.ReadDoubleBigEndian(bytes.AsSpan(at));
                    return real.ToString(CultureInfo.InvariantCulture);
                case 5:
                    return Encoding.ASCII.GetString(bytes, at, count);
                case 6:
                    // The size counts UTF-16 units of two bytes, not bytes.
                    return Encoding.BigEndianUnicode.GetString(bytes, at, count * 2);
                default:
                    return "";
            }
        }
    }
}
