namespace GameContent;

/// <summary>Shows the name of the game whose picture is shown beside it.</summary>
internal sealed class PromotedName : Component
{
    public Image picture = null!;
    public UiText name = null!;

    protected override void OnEnabled() =>
        name.Text =
            Array.Find(DisplayAppCrossPromoConfig.Instance.AllAvailableIconInfos, game => game.AppIcon == picture.Sprite)?.AppName ?? "";
}
