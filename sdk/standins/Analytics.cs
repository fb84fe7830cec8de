namespace Zentrik.HyperCasual.StandIns;

/// <summary>Logs the analytics events, and generates an identifier for this installation.</summary>
internal sealed class Analytics() : StandIn("analytics")
{
    protected override object? Answer(string method, object?[] arguments)
    {
        if (method == "getAppInstanceId")
            Later(() => Listener?.Receive("AppInstanceIdReceived", InstallationId.Of("appInstanceId")));
        return base.Answer(method, arguments);
    }
}
