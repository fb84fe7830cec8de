using Palvane.Localization;

namespace GameContent;

/// <summary>Builds the slingshot: a big wooden fork with a rubber band, a pouch in it, and the row of cars to throw.</summary>
internal static class SlingshotArt
{
    private const float ForkHeight = 8;

    /// <summary>Width of the text on a sign, in the sign's own units.</summary>
    private const float TextWidth = 2.3f;

    /// <summary>
    /// Offset from the middle of the fork to the tip of the arm near the camera. The fork is turned a little, so that both arms
    /// are seen.
    /// </summary>
    private static readonly Vector3 Arm = new(1.35f, 0, -1.5f);

    private static Mesh Fork => ContentStore.Shared("mesh big slingshot", static () =>
    {
        var mesh = new MeshBuilder(461) { Variation = 0.05f };
        mesh.Paint(Palette.WoodLight).Rod(new(0, -2, 0), new(0, ForkHeight * 0.5f, 0), 0.56f, 9, 0.5f);
        foreach (var arm in (ReadOnlySpan<Vector3>)[Arm, -Arm])
        {
            var bend = arm + new Vector3(0, ForkHeight * 0.68f, 0);
            var tip = arm * 1.12f + new Vector3(0, ForkHeight + 0.6f, 0);
            mesh.Paint(Palette.WoodLight).Rod(new(0, ForkHeight * 0.46f, 0), bend, 0.46f, 8, 0.4f).Rod(bend, tip, 0.4f, 8, 0.34f);
            mesh.Paint(Palette.RailRed).Cylinder(tip - new Vector3(0, 1, 0), 0.45f, 0.7f, 9);
        }
        mesh.Paint(Palette.White).Cylinder(new(0, ForkHeight * 0.4f, 0), 0.58f, 0.5f, 9);
        return mesh.Build("big slingshot");
    });

    public static Sprite Icon => Portrait.Of("slingshot", new Vector3(0, -48, 0), static mesh =>
    {
        mesh.Add(Fork);
        mesh.Paint(Palette.RailRed)
            .Rod(new Vector3(0, ForkHeight, 0) + Arm, new(-4.5f, 5, 0), 0.28f)
            .Rod(new Vector3(0, ForkHeight, 0) - Arm, new(-4.5f, 5, 0), 0.28f);
    });

    /// <summary>The picture on the splash screen: a car in the slingshot's pouch, which is pulled back.</summary>
    public static Sprite Poster => Portrait.Of("slingshot poster", new Vector3(4, -48, 8), static mesh =>
    {
        mesh.Add(Fork);
        var near = new Vector3(0, ForkHeight, 0) + Arm;
        var far = new Vector3(0, ForkHeight, 0) - Arm;
        var pouch = new Vector3(-7.5f, 5.2f, 0);
        mesh.Paint(Palette.RailRed).Rod(near, pouch, 0.2f).Rod(far, pouch, 0.2f);
        mesh.Push().Move(pouch - new Vector3(1, 0.9f, 0)).Turn(0, 90, 0).Turn(-20, 0, 0).Scale(1.5f);
        Icons.AddCar(mesh, CarShapes.Rally);
        mesh.Pop();
    }, LevelPictures.Large);

    private static Mesh Pouch => ContentStore.Shared("mesh pouch", static () =>
    {
        var mesh = new MeshBuilder(462) { Variation = 0.05f };
        mesh.Paint("6B4630").Box(Vector3.Zero, new(2.2f, 0.9f, 0.3f), 0.12f);
        return mesh.Build("pouch");
    });

    /// <summary>
    /// The background of the signs above the slingshot. Its tip points down at what the text is about. The image has as much free space
    /// above the sign as the tip takes below it, so that the text is in the middle of the image.
    /// </summary>
    private static Sprite Pill => ContentStore.Shared("world pill", static () =>
    {
        const int width = 260;
        const int height = 56;
        const int tip = 26;
        var picture = new Texture(width, height + 2 * tip) { Name = "world pill" };
        for (var y = 0; y < picture.Height; y++)
            for (var x = 0; x < width; x++)
            {
                var at = new Vector2(Math.Abs(x + 0.5f - width / 2f), y + 0.5f - picture.Height / 2f);
                var inside = height / 2f - (at with { X = Math.Max(0, at.X - (width - height) / 2f) }).Length();
                var inTip = at.Y < 0 ? (height / 2f + tip + at.Y) * 0.7f - at.X : 0;
                picture.SetPixel(x, y, ScreenLook.Ink.WithAlpha(Maths.Clamp01(Math.Max(inside, inTip))));
            }
        picture.Apply();
        return new Sprite(picture);
    });

    private static Material Rubber => ContentStore.Shared("slingshot rubber", static () =>
        new Surface { Light = SurfaceLight.Unlit, TwoSided = true, Color = Color.Hex("C92C3A") }.Make("slingshot rubber"));

    public static SlingshotController Build(SceneBuilder s, Vector2 foot, CarShape[] row)
    {
        var rest = new Vector3(foot + new Vector2(0, ForkHeight), 0);
        var fork = s.Put("Fork", Fork, Paints.Matte, null, new Vector3(foot, 0));
        var slingshot = s.Object("Slingshot", at: rest).Add<SlingshotController>();
        slingshot.maxSlingshotLength = 10;
        slingshot.useSlingshotForceCurve = true;
        slingshot.line = AddLine(s, rest);

        // The pouch is turned by 90 degrees to face the direction of the shot (+x). Cars already face +x, so the object that holds them is
        // turned back.
        var handle = s.Object("Pouch", at: rest, euler: new Vector3(0, 90, 0));
        var leather = s.Put("Leather", Pouch, Paints.Matte, handle);
        slingshot.slingshotHandle = handle.Transform;
        var seat = s.Object("Seat", handle, new Vector3(0, -0.7f, 0), new Vector3(0, -90, 0));
        slingshot.carParent = seat.Transform;
        slingshot.cars = new CarSlingshotController[row.Length];
        for (var i = 0; i < row.Length; i++)
        {
            var holder = s.Object("ThrownCar", at: seat.Transform.Position);
            slingshot.cars[i] = SideCar.BuildThrown(s, row[i], holder);
            holder.SetActive(false);
        }
        var words = s.Object("Words");
        var (percent, number) = AddSign(s, "Percent", words, rest + new Vector3(-0.6f, 3.7f, 1.6f), 7);
        slingshot.slingshotTxt = number;
        number.FontSize = 72;
        var view = slingshot.Object.Add<SlingshotSigns>();
        var (hint, text) = AddSign(s, "Hint", words, rest + new Vector3(-0.6f, 2.2f, 1.2f), 9.5f);
        view.words = words;
        view.percent = percent;
        view.number = number;
        view.hint = hint;
        view.pouch = handle.Transform;
        view.fork = [fork.Get<Renderer>()!, leather.Get<Renderer>()!, slingshot.line];
        Translate(text).LocalizedStringKey = "pull_back";
        slingshot.startSlingshotButton = hint.Add<StartSlingshotButton>();
        var hand = s.Object("Hand", words, rest + new Vector3(-1.5f, -1.6f, -1.2f), scale: new Vector3(7.5f));
        var held = slingshot.Object.Add<PullBackHint>();
        held.slingshot = slingshot;
        held.hand = hand.Add<SpriteRenderer>();
        held.hand.Sprite = MenuIcons.Hand;
        var (sign, word) = AddSign(s, "Targets", words, rest, 8.8f);
        var teller = slingshot.Object.Add<TargetsSign>();
        teller.sign = sign.Transform;
        teller.text = Translate(word);
        view.targets = sign;
        AimDots.Put(s, slingshot);
        return slingshot;
    }

    private static (SceneObject Sign, TextMesh Text) AddSign(SceneBuilder s, string name, SceneObject parent, Vector3 at, float size)
    {
        var sign = s.Object(name, parent, at, scale: new Vector3(size));
        sign.Add<SpriteRenderer>().Sprite = Pill;
        var text = s.Object("Text", sign, new Vector3(0, 0, -0.02f)).Add<TextMesh>();
        text.Font = GameFonts.Screen;
        text.FontSize = 50;
        text.CharacterSize = 0.056f;
        text.Anchor = Alignment.MiddleCenter;
        return (sign, text);
    }

    /// <summary>Shows the text in the language of the game and keeps it within its sign.</summary>
    private static LocalizedTextMesh Translate(TextMesh text)
    {
        var label = text.Object.Add<LocalizedTextMesh>();
        label.MaxWidth = TextWidth;
        label.MaxHeight = 1;
        return label;
    }

    private static LineRenderer AddLine(SceneBuilder s, Vector3 rest)
    {
        var line = s.Object("Rubber").Add<LineRenderer>();
        line.SharedMaterial = Rubber;
        line.StartWidth = line.EndWidth = 0.42f;
        line.SetPoints([rest + Arm * 1.1f, rest, rest - Arm * 1.1f]);
        return line;
    }
}
