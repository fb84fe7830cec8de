namespace Stage;

/// <summary>
/// The random numbers for everything that affects the game. A run with the same seed repeats exactly, so purely visual effects must not
/// use these numbers.
/// </summary>
public static class Chance
{
    private static readonly ChanceSource Common = new(1);

    /// <summary>
    /// Random numbers for scenes that are built in advance. If these scenes used <see cref="Common"/>, a run with the same seed would no
    /// longer repeat exactly.
    /// </summary>
    [ThreadStatic]
    private static ChanceSource? _own;

    private static ChanceSource Shared => Rehearsal.IsHere ? _own ??= new(1) : Common;

    /// <summary>A random number from 0 to 1, including both.</summary>
    public static float Value => Shared.Value;

    public static Vector3 InUnitSphere => Shared.InUnitSphere;

    public static void Seed(ulong seed) => Shared.Seed(seed);

    /// <summary>A random integer. The upper limit is excluded.</summary>
    public static int Range(int from, int to) => Shared.Range(from, to);

    /// <summary>A random number between the limits, including both.</summary>
    public static float Range(float from, float to) => Shared.Range(from, to);

    /// <summary>A random identifier: 32 hexadecimal digits in five groups.</summary>
    public static string NewGuid()
    {
        Span<byte> bytes = stackalloc byte[16];
        for (var i = 0; i < bytes.Length; i++)
            bytes[i] = (byte)Shared.Range(0, 256);
        bytes[7] = (byte)(bytes[7] & 0x0F | 0x40);
        bytes[8] = (byte)(bytes[8] & 0x3F | 0x80);
        return new Guid(bytes).ToString("D");
    }
}
