/*
 * Handles a click on a promotion: it raises the Click event, requests the tracking addresses one
 * after another, then opens a destination. A redirect from a tracking address is preferred if it
 * may be used; otherwise the web address, the store address, the installed app or the store page
 * follows, in that order. Initialize must run first, because it creates the HTTP client for the
 * tracking requests.
 */
using System.Net;

namespace Palvane.CrossPromo;

/// <summary>Counts a click and opens the promoted app or page.</summary>
public class ClickTarget : IClickTarget
{
    /// <summary>Text that tracking addresses contain if they redirect to a store.</summary>
    private const string RedirectTrue = "redirect=true";

    private HttpClient? httpClient;

    public static event Action<DisplayedAdInfo>? Click;

    public int Priority => 100;

    /// <summary>
    /// Redirects must not be followed automatically. Otherwise the client would load the store page
    /// itself, and the 301 or 302 with its target would never reach MakeRequestAndCheckForRedirect.
    /// </summary>
    public void Initialize() => httpClient = new HttpClient(new SocketsHttpHandler { AllowAutoRedirect = false });

    public void Deinitialize()
    {
    }

    /// <summary>
    /// Listeners run before any request is sent, and an exception from one of them reaches the
    /// caller, as it is outside the try block. The result tells whether something was opened.
    /// </summary>
    public Task<bool> ExecuteClick(AdUnit adUnit, DisplayedAdInfo info)
    {
        Click?.Invoke(info);
        return ExecuteClickAndroid(info);
    }

    private static bool IsRedirect(string url) => url.Contains(RedirectTrue, StringComparison.Ordinal);

    private async Task<bool> ExecuteClickAndroid(DisplayedAdInfo info)
    {
        try
        {
            Log.InfoFormat("[CP] Opening store for {0}.", Json.SerializeToString(info));
            var hasWebUrl = !string.IsNullOrEmpty(info.webUrl);
            // Tracking requests are sent in any case, to count the click. Their redirects are
            // opened only if there is no web address and the app is not installed, since those
            // have a better destination.
            if (await HandleClickTrackingUrlsAndroid(info, openRedirects: !hasWebUrl && !info.isInstalled))
                return true;
            var link = hasWebUrl ? info.webUrl : info.storeUrl;
            // A malformed link throws in the Uri constructor, which ends in the catch block and
            // returns false.
            if (!string.IsNullOrEmpty(link))
                return SystemAddress.OpenAndWait(new Uri(link).AbsoluteUri);
            if (info.isInstalled)
                AndroidStore.OpenAppDirectly(info.bundleId);
            else
                AndroidStore.OpenStore(info);
            return true;
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[CP] Exception {0}", error);
            return false;
        }
    }

    private async Task<bool> HandleClickTrackingUrlsAndroid(DisplayedAdInfo info, bool openRedirects)
    {
        var storeOpened = false;
        foreach (var url in info.clickTrackingUrls ?? [])
        {
            // Skips this address after the first click, because only the first click of a promotion counts.
            if (info.alreadyClicked && !IsRedirect(url))
                continue;
            if (await MakeRequestAndCheckForRedirect(url, openRedirects) is not { } link)
                continue;
            // The loop goes on after the store was opened, so that the remaining addresses still
            // count the click.
            if (storeOpened)
            {
                Log.InfoFormat("[CP] Multiple links redirecting to the store found, ignoring {0}", url);
                continue;
            }
            Log.InfoFormat("[CP] found redirect, opening {0}", link);
            // If opening fails, this stays false and the next redirect gets its chance.
            storeOpened = SystemAddress.OpenAndWait(link);
        }
        return storeOpened;
    }

    /// <summary>
    /// Returns the redirect's target, or null if there is nothing to open. Failures are logged and
    /// also give null, so one dead tracking address blocks neither the others nor the store. A
    /// relative target is resolved against the tracking address.
    /// </summary>
    private async Task<string?> MakeRequestAndCheckForRedirect(string trackingUrl, bool checkForRedirect)
    {
        Log.InfoFormat("[CP] Checking checkForRedirect={0} url={1}", checkForRedirect, trackingUrl);
        try
        {
            // Reads only the headers, because the status and the Location header are all that
            // matters.
            using var response = await httpClient!.GetAsync(trackingUrl, HttpCompletionOption.ResponseHeadersRead);
            if (!checkForRedirect || response.StatusCode is not (HttpStatusCode.MovedPermanently or HttpStatusCode.Found))
            {
                Log.InfoFormat("[CP] link was not redirect {0}", trackingUrl);
                return null;
            }
            Log.InfoFormat("[CP] link {0} was redirect", trackingUrl);
            // Returns the web address even if it leads to an app store. A desktop opens it in the browser, because it has no store app.
            return new Uri(new Uri(trackingUrl), response.Headers.Location!).AbsoluteUri;
        }
        catch (OperationCanceledException)
        {
            Log.Warning("[CP] Request for redirect has been canceled.");
        }
        catch (Exception error)
        {
            Log.InfoFormat("[CP] Exception while trying to execute click (malformed uri?) {0} {1}", error.Message, trackingUrl);
        }
        return null;
    }
}
