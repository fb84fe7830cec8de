/*
 * Answers the calls of the attribution SDK. The game has to call initSDK before startSDK, because
 * the first stores the name of the object that receives the conversion data, and the second looks
 * that object up.
 */
using Palvane.Attribution;

namespace Zentrik.HyperCasual.StandIns;

/// <summary>Reports that no ad brought the player, and generates an identifier for this installation.</summary>
internal sealed class Attribution() : StandIn("attribution")
{
    private string _receiver = "";

    protected override object? Answer(string method, object?[] arguments)
    {
        switch (method)
        {
            case "initSDK":
                // The receiver's name is the last argument, however many precede it.
                _receiver = (string)arguments[^1]!;
                return null;
            case "startSDK":
                Later(() =>
                    Search.Named(_receiver)?.Send(nameof(AppsFlyerListener.onConversionDataSuccess), """{"af_status":"Organic"}""")
                );
                return null;
            case "getAppsFlyerId":
                return InstallationId.Of("attributionId");
            default:
                return base.Answer(method, arguments);
        }
    }
}
