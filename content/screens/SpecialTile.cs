namespace GameContent;

/// <summary>Shows on the tile of a special vehicle what benefits the vehicle has and how to get it.</summary>
internal sealed class SpecialTile : Component
{
    public CarSelectButton tile = null!;
    public SceneObject moreCoins = null!;
    public SceneObject moreBoost = null!;

    /// <summary>Icon of the other game that the player has to visit to unlock the vehicle.</summary>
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
