using Palvane;
using Palvane.Metadata;

namespace Game;

/// <summary>A button that opens a legal text, such as the privacy policy, in the browser.</summary>
public abstract class LegalButton : Component
{
    /// <summary>Address of the legal text. If the scene does not set it, it is looked up at the first press and then kept.</summary>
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
