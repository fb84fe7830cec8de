/*
 * Shows the consent screens of a Java plug-in and reports the player's answer as a
 * ConsentViewResult. Both Show methods use Prepare to read the configuration, find the plug-in and
 * store the callback, then pass this object as the listener. The plug-in answers through Receive,
 * which moves to the main thread and ends in the stored callback, with either the consents or an
 * error.
 */
using Palvane.Utility;

namespace Palvane.Privacy;

/// <summary>Calls the consent plug-in and receives its answers, which arrive on other threads.</summary>
public class AndroidUsercentricsNativeProxy : INativeListener
{
    public const string JavaProxyClassName = "com.palvane.privacy.usercentrics.CoreUsercentrics";

    /// <summary>
    /// There is room for one callback, so a second Show call replaces that of the first.
    /// </summary>
    private Action<ConsentViewResult>? _showCallback;

    public void ShowFirstLayerIfNeeded(Action<ConsentViewResult> callback)
    {
        var (plugin, node) = Prepare(nameof(ShowFirstLayerIfNeeded), callback);
        plugin.Call("showFirstLayerIfNeeded", this, node.shouldPauseEngine, (int)node.popupLayout, node.forcePopupDisplay);
    }

    public void ShowSecondLayer(Action<ConsentViewResult> callback)
    {
        var (plugin, node) = Prepare(nameof(ShowSecondLayer), callback);
        plugin.Call("showSecondLayer", this, node.shouldPauseEngine);
    }

    public void Receive(string method, params object?[] arguments)
    {
        // A missing or non-string first argument becomes an empty text, so that an incomplete
        // answer is still handled.
        var text = arguments is [string first, ..] ? first : "";
        ThreadUtility.ExecuteOnMainThread(method switch
        {
            "ResponseReceived" => () => OnResponseReceived(text),
            "ResponseFailed" => () => OnResponseFailed(text),
            _ => null,
        });
    }

    private (NativeObject Plugin, UsercentricsConfigNode Node) Prepare(string operation, Action<ConsentViewResult> callback)
    {
        Log.InfoFormat("{0}::{1}", GetType().Name, operation);
        // Without a configuration or this node in it, the defaults of UsercentricsConfigNode
        // apply.
        var node = Core.Config?.GetDeserializedPropertyTree<UsercentricsConfigNode>(UsercentricsConfigNode.NodeKey).OrNone()
            ?? new UsercentricsConfigNode();
        var plugin = NativeClasses.Find(JavaProxyClassName).Call("getInstance") as NativeObject
            ?? throw new NativeException("The consent plug-in has no instance.");
        // Stored after the plug-in was found, so a failed call leaves the earlier callback in
        // place.
        _showCallback = callback;
        return (plugin, node);
    }

    private void OnResponseReceived(string json)
    {
        Log.InfoFormat("{0}::{1}", GetType().Name, nameof(OnResponseReceived));
        Log.Info(json);
        ConsentViewResult answer;
        try
        {
            // If the JSON gives null, the next line throws and the catch block turns that into a
            // failed answer.
            var result = Json.DeserializeFromString<UsercentricsConsentResult>(json)!;
            Log.InfoFormat("shouldCollectConsent: {0} count: {1}", result.shouldCollectConsent, result.consents.Count);
            answer = result.ToViewResult();
        }
        catch (Exception error)
        {
            // Reports the error as a failed answer, so that no caller waits forever.
            OnResponseFailed(error.Message);
            return;
        }
        // Called outside the try block; otherwise an exception from the callback would make it run
        // a second time with an error.
        _showCallback?.Invoke(answer);
    }

    private void OnResponseFailed(string message)
    {
        Log.ErrorFormat("{0}::{1} Error message: {2}", GetType().Name, nameof(OnResponseFailed), message);
        _showCallback?.Invoke(new ConsentViewResult(message));
    }
}
