using System.Net;
using Palvane.Serialization.Json;
using Palvane.Web;

namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>Sends a request to the server, and repeats it if the server has trouble.</summary>
/// <param name="logPreamble">The beginning of every message.</param>
/// <param name="connectionError">Format of the error that is logged if the server can't be reached. {0} is the preamble, {1} the
/// cause.</param>
/// <param name="noResponse">Format of the warning that is logged right after this error. {0} is the preamble, {1} the number of the
/// attempt, {2} the maximum number of attempts, {3} the address.</param>
internal sealed class QueueRequest(string logPreamble, string connectionError, string noResponse)
{
    private const int Attempts = 3;
    private const int SecondsToRetry = 3;

    private readonly HttpClient client = new() { MaxResponseContentBufferSize = WebClients.LargestAnswer };

    /// <returns>The response, or null if there is none.</returns>
    public async Task<string?> Send(Uri uri, CrossPromoWaterfallQuery query)
    {
        for (var attempt = 1; attempt <= Attempts; attempt++)
        {
            if (attempt > 1)
            {
                await WaitToRetry();
                Log.InfoFormat("{0} Querying {1} on attempt {2} of {3}", logPreamble, uri, attempt, Attempts);
            }
            try
            {
                using var content = new JsonHttpContent(query);
                using var response = await client.PostAsync(uri, content);
                switch (response.StatusCode)
                {
                    case HttpStatusCode.BadRequest:
                        Log.ErrorFormat(
                            "{0} Bad Request. No retry attempts will be made.\nRequest sent:{1}\nResponse received:{2}",
                            logPreamble, Json.SerializeToString(query), await response.Content.ReadAsStringAsync());
                        return null;
                    case HttpStatusCode.NoContent:
                        Log.InfoFormat("{0} queue request was successful, but no content is available for this app.", logPreamble);
                        return null;
                }
                if (response.IsSuccessStatusCode)
                    return await response.Content.ReadAsStringAsync();
                Log.WarningFormat(
                    "{0} Could not fetch data from server on attempt {1} of {2}. Http return code: {3}. Waiting {4} seconds to retry.",
                    logPreamble, attempt, Attempts, (int)response.StatusCode, SecondsToRetry);
            }
            catch (HttpRequestException error)
            {
                Log.ErrorFormat(connectionError, logPreamble, error.Message);
                Log.WarningFormat(noResponse, logPreamble, attempt, Attempts, uri);
                return null;
            }
            catch (OperationCanceledException)
            {
                Log.WarningFormat("{0} The request for queues has timed out. No retry attempts will be made.", logPreamble);
                return null;
            }
        }
        Log.ErrorFormat("{0} Could not fetch queue data after {1} failed attempts.", logPreamble, Attempts);
        return null;
    }

    private static Task WaitToRetry()
    {
        var waited = new TaskCompletionSource();
        Core.BehaviourHost!.InvokeAfterRealtime(waited.SetResult, SecondsToRetry);
        return waited.Task;
    }
}
