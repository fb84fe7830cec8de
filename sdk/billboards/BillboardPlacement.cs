namespace Zentrik.HyperCasual;

/// <summary>A surface for ads. It requests content whenever it is enabled.</summary>
public sealed class BillboardPlacement : Component, INativeListener
{
    /// <summary>Whether a tap on the billboard can open its ad.</summary>
    public bool clickInteraction = true;

    public event Action? ContentLoadedEvent;

    /// <summary>Raised when there is no advertiser for this billboard.</summary>
    public event Action? ContentFailedEvent;

    /// <summary>Raised when the ad becomes visible or leaves the screen.</summary>
    public event Action<bool>? RenderChangeEvent;

    protected override void OnEnabled() => BillboardNetwork.Load(this);

    /// <summary>Receives the events of the billboard service, which calls this on the main thread.</summary>
    public void Receive(string method, params object?[] arguments)
    {
        switch (method)
        {
            case "onContentLoaded":
                ContentLoadedEvent?.Invoke();
                break;
            case "onContentFailed":
                ContentFailedEvent?.Invoke();
                break;
            case "onRenderChange":
                RenderChangeEvent?.Invoke(arguments is [true]);
                break;
        }
    }
}
