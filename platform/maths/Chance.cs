namespace Stage;

/// <summary>The game's one source of chance. Same seed, same run: draw from it only for what the game decides.</summary>
public static class Chance
{
    private static readonly ChanceSource Common = new(1);

    /// <summary>What is built only to have it ready takes nothing from the run.</summary>
    [ThreadStatic]
    private static ChanceSource? _own;

    private static ChanceSource Shared => Rehearsal.IsHere ? _own ??= new(1) : Common;

    /// <summary>0 to 1, both ends included.</summary>
    public static float Value => Shared.Value;

    public static Vector3 InUnitSphere => Shared.InUnitSphere;

    public static void Seed(ulong seed) => Shared.Seed(seed);

    /// <summary>A whole number, without the upper bound.</summary>
    public static int Range(int from, int to) => Shared.Range(from, to);

    /// <summary>A number with both ends.</summary>
    public static float Range(float from, float to) => Shared.Range(from, to);

    /// <summary>32 hexadecimal digits in five groups.</summary>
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
