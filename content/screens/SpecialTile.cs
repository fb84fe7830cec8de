namespace GameContent;

/// <summary>Shows on the tile of a special vehicle what benefits the vehicle has and how to get it.</summary>
internal sealed class SpecialTile : Component
{
    /// <summary>Width of an icon with the gap beside it, in pixels.</summary>
    private const float IconWidth = 84;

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
        // The icons would cover the end of a long name.
        var icons = (car.addMoreCoins ? 1 : 0) + (car.CanAddMoreBoost ? 1 : 0);
        tile.title!.Object.Rect.SizeDelta -= new Vector2(icons * IconWidth, 0);
        game.Sprite = DisplayAppCrossPromoConfig.Instance.GetAppSettingsInfo(car.crossPromoType)?.AppIcon;
    }

    public void VisitNetwork()
    {
        if (tile.carSettings is { } car)
            SocialController.Instance?.ShowSocial(car.socialType);
    }
}
