namespace GameContent;

/// <summary>What a special vehicle is good for, and where it is to be had.</summary>
internal sealed class SpecialTile : Component
{
    public CarSelectButton tile = null!;
    public SceneObject moreCoins = null!;
    public SceneObject moreBoost = null!;

    /// <summary>The game that gives it for a visit.</summary>
    public Image game = null!;

    protected override void OnFirstFrame()
    {
        if (tile.carSettings is not { } car)
            return;
        moreCoins.SetActive(car.addMoreCoins);
        moreBoost.SetActive(car.CanAddMoreBoost);
        game.Sprite = DisplayAppCrossPromoConfig.Instance.GetAppSettingsInfo(car.crossPromoType)?.AppIcon;
    }

    public void VisitNetwork()
    {
        if (tile.carSettings is { } car)
            SocialController.Instance?.ShowSocial(car.socialType);
    }
}
