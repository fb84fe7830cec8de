/*
 * Answers two different requests for the advertising identifier with the same value, which
 * InstallationId supplies. Other methods go to the base class.
 */
namespace Zentrik.HyperCasual.StandIns;

/// <summary>Generates an advertising identifier for this installation, and reports that the player allows its use.</summary>
internal sealed class AdvertisingIdentifiers() : StandIn("advertising id")
{
    private static string Identifier => InstallationId.Of("advertisingId");

    protected override object? Answer(string method, object?[] arguments)
    {
        switch (method, arguments)
        {
            case ("fetchAdvertisingIdInfo", [INativeListener listener]):
                Later(() => listener.Receive("AdvertisingIdInfoReceived", false, Identifier, ""));
                return null;
            // This answer goes to the inherited Listener and not to one from the arguments. Its
            // boolean comes last, whereas the answer above begins with it.
            case ("determineAdvertisingInfo", _):
                Later(() => Listener?.Receive("onAdvertisingIdentifierStatusReceived", Identifier, "", false));
                return null;
            default:
                return base.Answer(method, arguments);
        }
    }
}
