/*
 * Checks the arithmetic of element rectangles on a canvas of 1080 x 1920 units whose world
 * positions equal screen positions. Each test places elements with Place, changes a parent, size
 * or rotation, and compares the resulting positions. Positions refer to an element's pivot, while
 * anchored positions are measured from its anchor in the parent.
 */
namespace Platform.Tests.Interface;

public sealed class RectangleTests : Screens
{
    [Fact]
    public void World_positions_equal_screen_positions_and_follow_the_anchors()
    {
        var panel = Ui.Group(Canvas, "Panel", Place.Fill(new Padding(40, 0, 0, 120)));
        var corner = Ui.Group(panel, "Corner", Place.TopRight(10, 20, 100, 50)).Rect;
        Assert.Equal(new Vector2(1040, 1800), panel.Rect.Size);
        // The panel's upper right corner is that of the screen, so the position is 1080 - 10 and
        // 1920 - 20. Corner 0 is the lower left one and corner 2 the upper right one.
        Assert.Equal(new Vector3(1070, 1900, 0), corner.Position);
        Span<Vector3> corners = stackalloc Vector3[4];
        corner.GetCorners(corners);
        Assert.Equal(new Vector3(970, 1850, 0), corners[0]);
        Assert.Equal(new Vector3(1070, 1900, 0), corners[2]);
    }

    [Fact]
    public void Local_and_anchored_position_describe_the_same_place()
    {
        var panel = Ui.Group(Canvas, "Panel", Place.Sized(400, 200));
        var part = Ui.Group(panel, "Part", Place.TopLeft(10, 20, 50, 50)).Rect;
        // The panel's upper left corner is at (-200, 100) from its centre, which gives -200 + 10
        // and 100 - 20.
        Assert.Equal(new Vector3(-190, 80, 0), part.LocalPosition);
        part.LocalPosition = new Vector3(-100, 0, -1);
        Assert.Equal(new Vector2(100, -100), part.AnchoredPosition);
        panel.Rect.SizeDelta = new Vector2(600, 300);
        Assert.Equal(new Vector2(100, -100), part.AnchoredPosition);
        // The anchored position stays when the panel grows. Its corner is now at (-300, 150), so
        // the local position becomes (-200, 50), and the depth of -1 is kept.
        Assert.Equal(new Vector3(-200, 50, -1), part.LocalPosition);
    }

    [Fact]
    public void Template_that_was_never_active_knows_its_size()
    {
        SceneObject made = null!;
        Run.Load(s =>
        {
            var root = s.Element("Template");
            root.SetActive(false);
            root.Rect.SizeDelta = new Vector2(300, 100);
            made = Ui.Group(root, "Inner", Place.Fill(10));
        });
        Assert.Equal(new Vector2(280, 80), made.Rect.Size);
        var copy = EngineObject.Copy(made.Parent!, Canvas.Transform);
        copy.Rect.AnchorMin = Vector2.Zero;
        copy.Rect.AnchorMax = new Vector2(1, 0);
        // The copy's anchors span the canvas width, so its size of 300 is added to 1080. The inner
        // element loses 10 on both sides.
        Assert.Equal(1080 + 300 - 20, copy.Transform.Child(0).Object.Rect.Width);
    }

    [Fact]
    public void Rotated_element_matches_its_place_on_the_screen()
    {
        var part = Ui.Group(Canvas, "Part", Place.Middle(100, 50, 20, 200).Around(0.5f, 0)).Rect;
        part.LocalEuler = new Vector3(0, 0, 90);
        // The pivot is at the middle of the lower edge, at (640, 910). Turned by 90 degrees, the
        // part extends 200 units to the left and covers 440 to 640 in width and 900 to 920 in
        // height.
        var end = part.ToWorld(new Vector3(0, 200, 0));
        Assert.Equal(540 + 100 - 200, end.X, 0.01f);
        Assert.Equal(960 + 50 - 100, end.Y, 0.01f);
        Assert.True(part.ContainsScreenPoint(new Vector2(500, 915)));
        // This point lay inside the part before the rotation.
        Assert.False(part.ContainsScreenPoint(new Vector2(640, 1000)));
    }

    [Fact]
    public void Changing_the_parent_keeps_the_screen_position_or_the_anchored_one()
    {
        var left = Ui.Group(Canvas, "Left", Place.Left(0, 0, 200, 200));
        var right = Ui.Group(Canvas, "Right", Place.Right(0, 0, 400, 400));
        var part = Ui.Group(left, "Part", Place.BottomLeft(10, 10, 20, 20)).Rect;
        var before = part.Position;
        part.SetParent(right.Transform);
        Assert.Equal(before, part.Position);
        // Without keepWorld the anchored position is kept, so the part moves on the screen along
        // with its new parent.
        part.SetParent(left.Transform, keepWorld: false);
        var anchored = part.AnchoredPosition;
        part.SetParent(right.Transform, keepWorld: false);
        Assert.Equal(anchored, part.AnchoredPosition);
    }
}
