namespace Game;

/// <summary>A place for an ad on one of the game's screens. Hidden until an ad is available.</summary>
public sealed class GoogleImmersiveAdsPlacementUI : Component
{
    public PlacementEnumType placementType = PlacementEnumType.None;
    public bool useCustomAdUnitID;
    public string customAndroidAdUnitID = "";
    public List<PlacementContent> placementsContent = [];
    public BoardAnim? board;
    public GuiRectAnim?[] guiShow = [];
    public bool isGoogleImmersiveAdsEnabled;

    public bool CanShow => isGoogleImmersiveAdsEnabled && board.OrNone() is { IsShowed: true };

    public string AdUnitID => useCustomAdUnitID ? customAndroidAdUnitID : GoogleImmersiveAdsBinding.AdUnitID;

    protected override void OnCreated()
    {
        guiShow.HideImmediately();
        Object.SetActive(false);
    }

    /// <summary>Shows the frame for an ad of this shape, or the default frame.</summary>
    public void SetPlacementContent(float aspectRatio)
    {
        var chosen =
            placementsContent.Find(content => content.Suits(aspectRatio)) ?? placementsContent.Find(static content => content.useAsDefault);
        foreach (var content in placementsContent)
            content.SetState(content == chosen);
    }
}
