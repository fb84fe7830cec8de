using Palvane;
using Palvane.Metadata;

namespace Game;

/// <summary>Opens a legal text in the browser. An address that was found once stays.</summary>
public abstract class LegalButton : Component
{
    /// <summary>Set by the scene, or asked for at the first press.</summary>
    public string urlToOpen = "";

    protected override void OnFirstFrame() => Get<Button>()?.OnClick.Add(ButtonClick);

    public void ButtonClick()
    {
        if (urlToOpen.Length == 0 && Core.IsInitialized && Core.GetService<IApplicationMetadataService>() is { } service)
            urlToOpen = AddressFrom(service);
        if (urlToOpen.Length > 0)
            SystemAddress.OpenToRead(urlToOpen);
    }

    protected abstract string AddressFrom(IApplicationMetadataService service);
}
