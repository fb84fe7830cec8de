namespace GameContent;

/// <summary>
/// Buttons for the game's pages on social networks. Remote settings contain the addresses of the pages and decide whether the buttons are
/// shown.
/// </summary>
internal static class SocialRow
{
    private const float ButtonSize = 124;

    private static readonly (SocialTypeEnum Network, string Short)[] All =
    [
        (SocialTypeEnum.FACEBOOK, "FB"),
        (SocialTypeEnum.TWITTER, "TW"),
        (SocialTypeEnum.YOUTUBE, "YT"),
        (SocialTypeEnum.INSTAGRAM, "IG"),
        (SocialTypeEnum.TUMBLR, "TU"),
        (SocialTypeEnum.WEIBO, "WB"),
        (SocialTypeEnum.DISCORD, "DC"),
    ];

    /// <param name="board">The root object of the screen, which is active even while the screen is hidden.</param>
    public static void Build(SceneObject board, SceneObject card, Place place)
    {
        var row = Ui.Row(card, "Social", place, spacing: 16).Object;
        board.Add<InReviewObjectActivator>().sceneObjectToDisableIfInReview = [row];
        foreach (var (network, name) in All)
        {
            var button = Ui.Button(
                row,
                name,
                Place.Sized(ButtonSize, ButtonSize),
                ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear }
            );
            ScreenLook.Number(button.Object, "Name", Place.Fill(), 50, outline: 6).Text = name;
            var link = button.Object.Add<SocialButton>();
            link.socialType = network;
            link.setParentObjectState = false;
        }
    }
}
