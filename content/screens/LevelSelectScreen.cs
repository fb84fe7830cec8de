namespace GameContent;

/// <summary>The list of levels, as tiles made from one template.</summary>
internal static class LevelSelectScreen
{
    private const float TileHeight = 256;

    /// <param name="stars">Stars that can be earned on each level.</param>
    public static void Build(BoardAnim board, int stars = 0)
    {
        var card = Sheet.Build(board, "levels", 1640);
        var list = Sheet.List(board, card, 1264);
        // This component has to be active before the list is shown, so it is added to the screen's root object, which is always active.
        var panel = board.Object.Add<LevelSelectPanel>();
        panel.originButton = BuildTile(list, stars);
        Sheet.BackButton(card).OnClick.Bind(panel, static p => p.ClickBackButton());
    }

    private static LevelSelectButton BuildTile(ScrollView list, int stars)
    {
        var (tile, button) = Sheet.Tile(list, "Level", TileHeight);
        var face = button.Object;
        var level = tile.Add<LevelSelectButton>();
        level.button = button;
        level.lockedContent = Sheet.Look(face, "Locked", ScreenLook.Track);
        level.unlockedContent = Sheet.Look(face, "Open", ScreenLook.Blue);
        level.videoUnlockContent = Sheet.Look(face, "ByVideo", ScreenLook.Blue);
        var here = tile.Add<CurrentLevelMark>();
        here.level = level;
        here.mark = Sheet.Selection(level.unlockedContent);
        Sheet.Picture(level.unlockedContent, "Go", Place.Right(42, 4, 92, 92), MenuIcons.Play);

        level.levelImage = Sheet.Picture(face, "Picture", Place.Left(26, 6, 224, 224), null);
        var title = ScreenLook.Text(face, "Title", Place.Left(280, stars > 0 ? 44 : 6, 326, 120), "level_id", 80, outline: 8);
        title.Alignment = Alignment.MiddleLeft;
        level.title = title;
        if (stars > 0)
            AddStars(face, level, stars);
        AddLock(face, level);
        level.levelCompletedContent = Sheet.Picture(face, "Done", Place.TopLeft(176, 146, 92, 92), MenuIcons.Check).Object;
        AddOffer(level.videoUnlockContent, "OpenByVideo", "unlock").OnClick.Bind(level, static l => l.UnlockLevelByVideo());
        AddComingSoon(face, level);
        level.Object.Add<LevelSelectButtonBadge>().badgeObjects = [Sheet.NewMark(face, Place.TopLeft(20, 14, 130, 52))];
        return level;
    }

    private static void AddStars(SceneObject face, LevelSelectButton level, int count)
    {
        const float spacing = 82;
        var row = Ui.Group(face, "Stars", Place.Left(280, -54, spacing * count, spacing));
        for (var i = 0; i < count; i++)
            level.starsObjects.Add(Sheet.Star(row, Place.Left(i * spacing, 0, 76, 76)));
        level.starsContent = row;
    }

    private static void AddLock(SceneObject face, LevelSelectButton level)
    {
        var content = Ui.Group(face, "Try", Place.Fill());
        Sheet.Picture(content, "Lock", Place.Left(80, 6, 116, 116), MenuIcons.Lock);
        AddOffer(content, "TryButton", "try").OnClick.Bind(level, static l => l.TryLevelByVideo());
        level.tryContent = content;
    }

    private static Button AddOffer(SceneObject parent, string name, string key) =>
        Sheet.VideoButton(parent, name, Place.Right(28, 4, 236, 112), key);

    /// <summary>Adds a "coming soon" picture that covers the whole tile.</summary>
    private static void AddComingSoon(SceneObject face, LevelSelectButton level)
    {
        var soon = Sheet.Look(face, "ComingSoon", Color.Hex("3A4766"));
        Sheet.Picture(soon, "Picture", Place.Left(26, 6, 224, 224), LevelPictures.Unknown);
        var text = ScreenLook.Text(soon, "Text", Place.Fill(new Padding(284, 40, 40, 52)), "coming_soon", 62, outline: 7);
        text.Alignment = Alignment.MiddleLeft;
        level.comingSoonContent = soon;
        level.hideLockedContentOnComingSoon = true;
    }
}
