using System.Text;

namespace Game;

/// <summary>Makes the names of stored values hard to read. This is no protection against an attack.</summary>
public static class EncryptionUtility
{
    // Key for encrypting the names of stored values. If it changes, players lose their stored values.
    private static readonly byte[] Key = "ramp-and-gravity-do-it!"u8.ToArray();

    public static string EncryptString(string input) => Convert.ToBase64String(Mix(Encoding.UTF8.GetBytes(input)));

    public static string DecryptString(string input) => Encoding.UTF8.GetString(Mix(Convert.FromBase64String(input)));

    private static byte[] Mix(byte[] bytes)
    {
        for (var i = 0; i < bytes.Length; i++)
            bytes[i] ^= Key[i % Key.Length];
        return bytes;
    }
}
