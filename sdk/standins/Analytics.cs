namespace Zentrik.HyperCasual.StandIns;

/// <summary>Lists what it is told, and gives this installation an identifier.</summary>
internal sealed class Analytics() : StandIn("analytics")
{
    protected override object? Answer(string method, object?[] arguments)
    {
        if (method == "getAppInstanceId")
            Later(() => Listener?.Receive("AppInstanceIdReceived", InstallationId.Of("appInstanceId")));
        return base.Answer(method, arguments);
    }
}
