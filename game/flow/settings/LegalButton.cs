using Palvane;
using Palvane.Metadata;

namespace Game;

/// <summary>Opens a legal text in the browser. The address is kept once it was found.</summary>
public abstract class LegalButton : Component
{
    /// <summary>The address. If the scene does not set it, it is looked up at the first press.</summary>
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
