namespace GameContent;

/// <summary>The ways to the game's pages on social networks. Remote values name the pages and show their buttons.</summary>
internal static class SocialRow
{
    private const float Size = 124;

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

    /// <param name="board">Active from the start.</param>
    public static void Build(SceneObject board, SceneObject card, Place place)
    {
        var row = Ui.Row(card, "Social", place, spacing: 16).Object;
        board.Add<InReviewObjectActivator>().sceneObjectToDisableIfInReview = [row];
        foreach (var (network, name) in All)
        {
            var button = Ui.Button(row, name, Place.Sized(Size, Size), ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear });
            ScreenLook.Number(button.Object, "Name", Place.Fill(), 50, outline: 6).Text = name;
            var way = button.Object.Add<SocialButton>();
            way.socialType = network;
            way.setParentObjectState = false;
        }
    }
}
