namespace Zentrik.HyperCasual;

/// <summary>A surface for advertisers. It asks for content whenever it is switched on.</summary>
public sealed class BillboardPlacement : Component, INativeListener
{
    /// <summary>A tap may open what the surface shows.</summary>
    public bool clickInteraction = true;

    public event Action? ContentLoadedEvent;

    /// <summary>There is no advertiser.</summary>
    public event Action? ContentFailedEvent;

    /// <summary>The content came into the picture, or left it.</summary>
    public event Action<bool>? RenderChangeEvent;

    protected override void OnEnabled() => BillboardNetwork.Load(this);

    /// <summary>The service answers on the main thread.</summary>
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
