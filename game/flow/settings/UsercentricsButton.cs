using Palvane;
using Palvane.Privacy;

namespace Game;

/// <summary>Lets the player change the consent settings.</summary>
public sealed class UsercentricsButton : Component
{
    protected override void OnFirstFrame() => Get<Button>()?.OnClick.Add(ButtonClick);

    public void ButtonClick() => Core.GetService<IConsentService>()?.OpenConsentManagementAsync().LogFailure();
}
