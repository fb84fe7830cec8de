/*
 * Requests each tracking address of a promotion with up to three attempts, one address after the
 * other. Impression is raised once per address before its request, even if the address is empty
 * and nothing is sent. With priority 0, it is asked after targets of higher priority.
 */
namespace Palvane.CrossPromo;

/// <summary>Reports that the player has seen a promotion, by calling its tracking addresses.</summary>
public class DefaultImpressionTarget : IImpressionTarget
{
    private const int Attempts = 3;

    private readonly HttpClient httpClient = new();

    public static event Action<DisplayedAdInfo>? Impression;

    public int Priority => 0;

    public void Initialize()
    {
    }

    public void Deinitialize()
    {
    }

    public async Task<bool> ExecuteImpression(AdUnit adUnit, DisplayedAdInfo info)
    {
        // One delivered address is enough: if only the second of three succeeds, the result is
        // true and no further target is asked.
        var anySuccess = false;
        foreach (var url in info.impressionTrackingUrls ?? [])
        {
            Log.InfoFormat("[CP] impression {0}", url);
            Impression?.Invoke(info);
            if (!string.IsNullOrEmpty(url))
                anySuccess |= await Send(url);
        }
        return anySuccess;
    }

    private async Task<bool> Send(string url)
    {
        for (var attempt = 1; attempt <= Attempts; attempt++)
        {
            try
            {
                // Only the status code matters, so the body is not buffered. An error status and
                // an exception each use up one attempt.
                using var response = await httpClient.GetAsync(url, HttpCompletionOption.ResponseHeadersRead);
                if (response.IsSuccessStatusCode)
                    return true;
            }
            catch (Exception error)
            {
                Log.WarningFormat("[cp] Unexpected exception when sending impression.\n{0}", error);
            }
            Log.WarningFormat("[cp] Can't execute impression request on attempt {0} of 3.", attempt);
        }
        return false;
    }
}
