using System.Text;

namespace Game;

/// <summary>Obscures keys in the store so that they can't be read at a glance. This is no protection against anybody who tries.</summary>
public static class EncryptionUtility
{
    // Stored keys were made with this text: changing it loses them.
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
