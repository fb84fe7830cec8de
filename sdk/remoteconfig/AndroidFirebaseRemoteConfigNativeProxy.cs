/*
 * Translates the method names sent by the Java wrapper into the handler's methods and passes these
 * to the main thread; arguments are ignored, and an unknown name gives null.
 */
using Palvane.Utility;

namespace Palvane.Firebase;

public class AndroidFirebaseRemoteConfigNativeProxy(AndroidFirebaseRemoteConfig handler) : INativeListener
{
    public void Receive(string method, params object?[] arguments) => ThreadUtility.ExecuteOnMainThread(method switch
    {
        "InitializeSucceeded" => handler.OnInitializeSucceeded,
        "FetchSucceeded" => handler.OnFetchSucceeded,
        "FetchFailed" => handler.OnFetchFailed,
        _ => null,
    });
}
