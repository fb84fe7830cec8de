namespace GameContent;

/// <summary>
/// Decides where the buttons of the play menu are: in a row above the upgrades, or at both sides of the screen if a waiting character or
/// the player's drawing needs the space above the upgrades.
/// </summary>
internal sealed class MenuButtonsLayout : Component
{
    /// <summary>Gap between the upgrades and the row of menu buttons, in pixels.</summary>
    public const float Gap = 12;

    private const int ButtonCount = 6;

    public bool isRow;

    public static MenuButtonsLayout Build(SceneObject screen, bool isRow)
    {
        var place = isRow
            ? Place.Bottom(0, PlayMenuScreen.BottomMargin + UpgradeCards.Height + Gap, MenuButtonsBar.Width, MenuButtonsBar.Height)
            : Place.Fill();
        var layout = Ui.Group(screen, "Ways", place).Add<MenuButtonsLayout>();
        layout.isRow = isRow;
        if (isRow)
            MenuButtonsBar.Build(layout.Object);
        return layout;
    }

    /// <param name="index">
    /// Index of the button. In a row, buttons count from the left. At the sides, the first three are on the left and the others on the
    /// right.
    /// </param>
    public Place PlaceOf(int index) =>
        isRow ? Place.Middle((index - (ButtonCount - 1) / 2f) * MenuButton.Size, 0, MenuButton.Size, MenuButtonsBar.Height)
        : index < ButtonCount / 2 ? MenuButton.OnLeft(index)
        : MenuButton.OnRight(ButtonCount - 1 - index);

    /// <summary>Place for buttons that are shown only sometimes: at the top right, or below the others.</summary>
    public Place ExtraPlace(int index) => MenuButton.OnRight(isRow ? index : index + ButtonCount / 2);

    /// <summary>Edge from which the button slides in.</summary>
    public GuiRectAnim.AnimDirection SlidesFrom(int index) =>
        isRow ? GuiRectAnim.AnimDirection.down : index < ButtonCount / 2 ? GuiRectAnim.AnimDirection.left : GuiRectAnim.AnimDirection.right;

    /// <summary>Covers the gaps between the buttons and the places of hidden buttons, so that a press there doesn't start a run.</summary>
    /// <param name="first">The gaps are covered while this button is shown.</param>
    public void KeepFree(GuiRectAnim first)
    {
        const float width = MenuButton.Size + 2 * MenuButton.SideMargin;
        const float height = ButtonCount / 2 * MenuButton.Spacing;
        // The invisible areas between the buttons catch presses. The extra buttons need an area of their own, because they don't move
        // together with the row.
        var extra = Area(Object.Parent!, ExtraPlace(0), index: 1);
        first.relatedSceneObjects = isRow
            ? [extra, AddCover(Place.Middle(0, 0, Screen.Width, MenuButtonsBar.Height + 2 * Gap))]
            : [extra, AddCover(Place.TopLeft(0, MenuButton.Top, width, height)), AddCover(
                Place.TopRight(0, MenuButton.Top, width, height)
            )];
    }

    private SceneObject AddCover(Place place) => Area(Object, place, index: 0);

    /// <param name="index">
    /// Index of the invisible area among the parent's children. Children with a lower index are behind it, such as the area that starts the
    /// run.
    /// </param>
    private static SceneObject Area(SceneObject parent, Place place, int index)
    {
        var area = Ui.Button(parent, "Between", place, new BoxStyle { Fill = Color.Clear });
        area.Transform.SiblingIndex = index;
        return area.Object;
    }
}
