namespace GameContent;

/// <summary>
/// Where the buttons of the play menu stand: on one bar above the upgrades, so that vehicle and landscape are free; or at both
/// sides, where a person or a drawing needs the room above the upgrades.
/// </summary>
internal sealed class WaysLayout : Component
{
    /// <summary>Pixels from the upgrades to the row.</summary>
    public const float Gap = 12;

    private const int InRow = 6;

    public bool isRow;

    public static WaysLayout Build(SceneObject screen, bool isRow)
    {
        var place = isRow ? Place.Bottom(0, PlayMenuScreen.Foot + UpgradeCards.Height + Gap, WaysBar.Width, WaysBar.Height) : Place.Fill();
        var layout = Ui.Group(screen, "Ways", place).Add<WaysLayout>();
        layout.isRow = isRow;
        if (isRow)
            WaysBar.Build(layout.Object);
        return layout;
    }

    /// <param name="index">From the left; at the sides three on each, from above.</param>
    public Place Of(int index) =>
        isRow ? Place.Middle((index - (InRow - 1) / 2f) * MenuKey.Size, 0, MenuKey.Size, WaysBar.Height)
        : index < InRow / 2 ? MenuKey.OnLeft(index)
        : MenuKey.OnRight(InRow - 1 - index);

    /// <summary>For what is there at times: in the sky, or below the others.</summary>
    public Place Extra(int index) => MenuKey.OnRight(isRow ? index : index + InRow / 2);

    /// <summary>Whence it comes.</summary>
    public GuiRectAnim.AnimDirection From(int index) =>
        isRow ? GuiRectAnim.AnimDirection.down : index < InRow / 2 ? GuiRectAnim.AnimDirection.left : GuiRectAnim.AnimDirection.right;

    /// <summary>Some ways come and go: a finger that looks for one must not start a run because it isn't there today.</summary>
    /// <param name="first">What lies between them belongs to them while this one is there.</param>
    public void KeepFree(GuiRectAnim first)
    {
        const float width = MenuKey.Size + 2 * MenuKey.Edge;
        const float height = InRow / 2 * MenuKey.Pitch;
        // The row moves, and what is there at times does not.
        var extra = Area(Object.Parent!, Extra(0), above: 1);
        first.relatedSceneObjects = isRow
            ? [extra, Between(Place.Middle(0, 0, Screen.Width, WaysBar.Height + 2 * Gap))]
            : [extra, Between(Place.TopLeft(0, MenuKey.Top, width, height)), Between(Place.TopRight(0, MenuKey.Top, width, height))];
    }

    private SceneObject Between(Place place) => Area(Object, place, above: 0);

    /// <param name="above">So many of what the parent has lie under it: on the screen, what starts the run.</param>
    private static SceneObject Area(SceneObject parent, Place place, int above)
    {
        var area = Ui.Button(parent, "Between", place, new BoxStyle { Fill = Color.Clear });
        area.Transform.SiblingIndex = above;
        return area.Object;
    }
}
