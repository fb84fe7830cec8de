using Palvane.Utility;

namespace Palvane.Firebase;

public class AndroidFirebaseNativeProxy : INativeListener
{
    public void Receive(string method, params object?[] arguments)
    {
        if (method != "AppInstanceIdReceived" || arguments is not [string id])
            return;
        ThreadUtility.ExecuteOnMainThread(() =>
        {
            if (Core.GetService<IFirebaseService>() is { } service)
                service.AppInstanceId = id;
        });
    }
}
