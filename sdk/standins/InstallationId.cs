using System.Security.Cryptography;
using System.Text;

namespace Zentrik.HyperCasual.StandIns;

/// <summary>Identifies this installation to a service. Generated once, then stored.</summary>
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
