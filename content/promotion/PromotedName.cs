namespace GameContent;

/// <summary>Writes the name of the game whose picture is shown.</summary>
internal sealed class PromotedName : Component
{
    public Image picture = null!;
    public UiText name = null!;

    protected override void OnEnabled() =>
        name.Text =
            Array.Find(DisplayAppCrossPromoConfig.Instance.AllAvailableIconInfos, game => game.AppIcon == picture.Sprite)?.AppName ?? "";
}
