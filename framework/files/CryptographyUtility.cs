using System.Text;

namespace Palvane.Utility;

public static class CryptographyUtility
{
    /// <summary>The digest of the UTF-8 text as 32 lower-case hexadecimal digits.</summary>
    public static string MD5(string input) => MD5(Encoding.UTF8.GetBytes(input));

    public static string MD5(byte[] data) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(data));
}
