using System.Security.Cryptography;

namespace Zentrik.HyperCasual.StandIns;

/// <summary>Gives this installation an identifier. The player has not limited its use.</summary>
internal sealed class AdvertisingIdentifiers() : StandIn("advertising id")
{
    private const string Key = "standin_advertisingId";

    private INativeListener? _listener;

    private static string Identifier
    {
        get
        {
            if (!Preferences.Has(Key))
                Preferences.Set(Key, new Guid(MD5.HashData(BitConverter.GetBytes(Clock.UtcNow.Ticks))).ToString("D"));
            return Preferences.Get(Key, "");
        }
    }

    protected override object? Answer(string method, object?[] arguments)
    {
        switch (method, arguments)
        {
            case ("fetchAdvertisingIdInfo", [INativeListener listener]):
                Later(() => listener.Receive("AdvertisingIdInfoReceived", false, Identifier, ""));
                return null;
            case ("setEngineProxyListener", [INativeListener listener]):
                _listener = listener;
                return null;
            case ("determineAdvertisingInfo", _):
                Later(() => _listener?.Receive("onAdvertisingIdentifierStatusReceived", Identifier, "", false));
                return null;
            default:
                return base.Answer(method, arguments);
        }
    }
}
