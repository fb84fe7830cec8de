namespace Game;

/// <summary>A button that opens another game of the publisher.</summary>
public sealed class DisplayAppButtonUI : Component
{
    public DisplayAppEnumType crossPromoType = DisplayAppEnumType.NONE;

    public void ButtonClicked() => DisplayAppController.DisplayAppPage(crossPromoType, "gameplay");

    protected override void OnFirstFrame() => Get<Button>()?.OnClick.Add(ButtonClicked);
}
