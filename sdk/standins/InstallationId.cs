using System.Security.Cryptography;
using System.Text;

namespace Zentrik.HyperCasual.StandIns;

/// <summary>What a service knows this installation by: made up once, then kept.</summary>
internal static class InstallationId
{
    public static string Of(string service)
    {
        var key = "standin_" + service;
        if (!Preferences.Has(key))
            Preferences.Set(key, new Guid(MD5.HashData(Encoding.UTF8.GetBytes($"{service} {Clock.UtcNow.Ticks}"))).ToString("D"));
        return Preferences.Get(key, "");
    }
}
