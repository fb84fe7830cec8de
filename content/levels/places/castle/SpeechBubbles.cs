namespace GameContent;

/// <summary>Small pictures in white bubbles: what people along the course think of the run.</summary>
internal static class SpeechBubbles
{
    public static readonly string[] Cheers = ["bubble star", "bubble heart", "bubble smile"];
    public static readonly string[] Fears = ["bubble fire", "bubble bang", "bubble shout"];

    private const int OtherBubbles = 4;

    /// <summary>Creates the speech bubbles of a level. They are drawn by the main scene's camera.</summary>
    public static void Build(SceneBuilder s)
    {
        var manager = s.Object("BubblesManager").Add<BubblesManager>();
        manager.uiCamera = CameraMove.Instance?.Below<Camera>();
        manager.emoji = [Star, Heart, Smile, Fire, Bang, Shout];
        var canvas = Ui.Canvas("Canvas-Bubbles", order: -1);
        manager.canvas = canvas.Rect;
        manager.playerBubble = Add(canvas, -1);
        manager.otherBubbles = new Bubble[OtherBubbles];
        var others = Ui.Group(canvas, "Others", Place.Fill());
        others.Add<HiddenAfterJump>();
        for (var i = 0; i < OtherBubbles; i++)
            manager.otherBubbles[i] = Add(others, 1);
    }

    /// <summary>Adds bubbles above the vehicle for the player's thoughts.</summary>
    public static void AddPlayer(SceneBuilder s, SceneObject parent)
    {
        var mind = s.Object("Thoughts", parent);
        mind.Add<SkyboxSphere>();
        var voice = mind.Add<BubblePlayer>();
        voice.heads = [s.Object("Head", mind, new Vector3(0, 1.6f, 0)).Transform];
        // The player only has bubbles for take-off and for a win. After a miss, something funny falls onto the vehicle's roof, and a bubble
        // would hide it.
        voice.jumpEmoji = [Cheers[0], Fears[2]];
        voice.winEmoji = [Cheers[1], Cheers[0]];
    }

    /// <param name="side">
    /// The side of the speaker's head: -1 is left, 1 is right. The player's bubble is on the left, because on the right it would
    /// cover the target or the course. The bubbles of other characters are on the right.
    /// </param>
    private static Bubble Add(SceneObject canvas, int side)
    {
        var anchor = Ui.Group(canvas, "Bubble", Place.Middle(0, 0, 10, 10));
        var cloud = Ui.Group(anchor, "Cloud", Place.Middle(side * 128, side * -58, 132, 100));
        var tip = new Vector2(side * -34, side * 46);
        AddTip(cloud, tip, 40, ScreenLook.Ink);
        Ui.Box(
            cloud,
            "Skin",
            Place.Middle(0, 0, 132, 100),
            new BoxStyle
            {
                Fill = Color.White,
                Border = ScreenLook.Ink,
                BorderWidth = 6,
                Radius = 24,
            }
        );
        AddTip(cloud, tip, 26, Color.White);
        var bubble = anchor.Add<Bubble>();
        bubble.emojiIcon = Sheet.Picture(cloud, "Emoji", Place.Middle(0, 0, 78, 78), null);
        bubble.rectAnchor = anchor.Rect;
        bubble.bubbleAnim = Pop(cloud, 0);
        bubble.emojiAnim = Pop(bubble.emojiIcon.Object, 0.8f);
        return bubble;
    }

    /// <summary>Adds the tip that points at the speaker.</summary>
    private static void AddTip(SceneObject cloud, Vector2 at, float size, Color color) =>
        Ui.Box(cloud, "Tip", Place.Middle(at.X, at.Y, size, size), new BoxStyle { Fill = color, Radius = 4 }).Transform.LocalRotation =
            Maths.FromEuler(0, 0, 45);

    /// <param name="from">Scale at the beginning. Pictures start small rather than at 0, so that a bubble is never empty.</param>
    private static AnimatedObject Pop(SceneObject thing, float from)
    {
        var pop = thing.Add<AnimatedObject>();
        pop.useScale = true;
        pop.animDuration = 0.25f;
        pop.scaleCurve = Curve.Flat((0, from), (0.17f, 1.2f), (0.25f, 1));
        return pop;
    }

    /// <summary>Draws a picture and gives it the name by which speakers choose it.</summary>
    private static Sprite Named(string name, Action<MeshBuilder> build)
    {
        var picture = Portrait.Of(name, default, build);
        picture.Name = name;
        return picture;
    }

    private static Sprite Star => Named(Cheers[0], static mesh =>
    {
        mesh.Paint(Palette.Gold);
        for (var i = 0; i < 5; i++)
            mesh.Push().Turn(0, 0, i * 72).Face(new(0, 0, 1), new(0, 0, 0), new(-0.4f, 0.5f, 0), new(0, 1.2f, 0), new(0.4f, 0.5f, 0)).Pop();
    });

    private static Sprite Heart => Named(Cheers[1], static mesh =>
    {
        mesh.Paint(Palette.RailRed)
            .Blob(new(-0.42f, 0.3f, 0), new Vector3(0.55f, 0.55f, 0.3f), 0, 2)
            .Blob(new(0.42f, 0.3f, 0), new Vector3(0.55f, 0.55f, 0.3f), 0, 2);
        mesh.Face(new(0, 0, 1), new(-0.9f, 0.08f, -0.1f), new(0.9f, 0.08f, -0.1f), new(0, -1, -0.1f));
    });

    private static Sprite Smile => Named(Cheers[2], static mesh =>
    {
        AddFace(mesh, Palette.Yellow);
        for (var i = -3; i <= 3; i++)
            mesh.Blob(new(i * 0.16f, -0.5f + i * i * 0.03f, -0.98f), 0.1f, 0);
    });

    private static Sprite Shout => Named(Fears[2], static mesh =>
    {
        AddFace(mesh, Palette.Cyan);
        mesh.Blob(new(0, -0.42f, -0.95f), new Vector3(0.3f, 0.38f, 0.1f), 0);
    });

    private static void AddFace(MeshBuilder mesh, Color color)
    {
        mesh.Paint(color).Blob(Vector3.Zero, 1, 0, 3).Paint(Palette.Dark);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Blob(new(side * 0.36f, 0.25f, -0.95f), new Vector3(0.13f, 0.2f, 0.1f), 0);
    }

    private static Sprite Fire => Named(Fears[0], static mesh =>
    {
        mesh.Paint(Palette.RailRed)
            .Blob(new(0, -0.3f, 0.2f), 0.75f, 0, 2)
            .Cone(new(0, 0, 0.2f), 0.66f, 1.4f, 12)
            .Cone(new(-0.45f, -0.1f, 0.2f), 0.35f, 0.9f, 8);
        mesh.Paint(Palette.Yellow).Blob(new(0, -0.5f, -0.4f), 0.42f, 0, 2).Cone(new(0, -0.35f, -0.4f), 0.36f, 0.8f, 10);
    });

    private static Sprite Bang => Named(Fears[1], static mesh =>
        mesh.Paint(Palette.RailRed).Box(new(0, 0.35f, 0), new(0.44f, 1.3f, 0.3f), 0.12f).Blob(new(0, -0.75f, 0), 0.28f, 0, 2));
}
