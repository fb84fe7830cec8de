using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>Shows every control, texts in all scripts and all sounds on one screen, for testing.</summary>
internal static class WidgetsScene
{
    private static readonly (string Script, string Text)[] Scripts =
    [
        ("Latin", "Crash into Đích đến, Überraschung!"),
        ("Cyrillic", "Разгоняйся и прыгай выше"),
        ("Greek", "Πήδα πάνω από τον γκρεμό"),
        ("Arabic", "اقفز فوق المنحدر"),
        ("Hebrew", "קפוץ מעל הרמפה"),
        ("Thai", "กระโดดข้ามหน้าผาที่สูง"),
        ("Devanagari", "रैंप से ऊँची छलांग लगाओ"),
        ("Chinese", "冲下坡道，撞向目标"),
        ("Japanese", "ランプからジャンプしよう"),
        ("Korean", "경사로에서 점프하세요"),
    ];

    public static void Build(SceneBuilder s)
    {
        s.Scene.Lighting.Sky = ContentStore.Shared("sky day", static () => new Material(Shaders.Sky));
        var camera = s.Object("Camera").Add<Camera>();
        camera.Object.Tag = Camera.MainTag;

        var canvas = Ui.Canvas("Canvas");
        var board = canvas.Add<WidgetsBoard>();
        BuildPanels(canvas, board);
        BuildControls(canvas, board);
        BuildImages(canvas);
        board.lines = BuildLines(canvas);
        board.wrapped = BuildWrapped(canvas);
        board.wrapped.SetActive(false);
        BuildSounds(canvas, board);
    }

    private static Label Literal(SceneObject parent, string name, Place place, string text, int size, float outline = 0)
    {
        var label = ScreenLook.Text(parent, name, place, "", size, outline);
        label.SetTextDirectly(text);
        return label;
    }

    private static void BuildPanels(SceneObject canvas, WidgetsBoard board)
    {
        var coins = Ui.Box(canvas, "Coins", Place.TopLeft(45, 40, 300, 90), ScreenLook.Pill).Object;
        board.counter = Literal(coins, "Count", Place.Fill(new Padding(30, 30, 8, 8)), "12 480", 56);
        var level = Ui.Box(canvas, "Level", Place.TopRight(45, 40, 300, 90), ScreenLook.Pill).Object;
        Literal(level, "Text", Place.Fill(new Padding(24, 24, 8, 8)), "LEVEL 7", 56);
        board.distance = Literal(canvas, "Distance", Place.Top(0, 150, 700, 170), "248 m", 150, outline: 12);
    }

    private static void BuildControls(SceneObject canvas, WidgetsBoard board)
    {
        var distance = Ui.Bar(canvas, "Way", Place.Top(0, 335, 780, 52), ScreenLook.Bar, interactable: true);
        distance.Max = 392;
        distance.Value = 248;
        distance.OnChanged.BindValue(board, static (b, value) => b.ShowDistance(value));

        var row = Ui.Row(canvas, "Buttons", Place.Top(0, 430, 990, 150), spacing: 24);
        var press = Ui.Button(row.Object, "Press", Place.Sized(360, 150), ScreenLook.Key(ScreenLook.Green));
        Literal(press.Object, "Text", Place.Fill(new Padding(20, 20, 10, 24)), "PRESS", 64, outline: 6);
        press.OnClick.Bind(board, static b => b.Count());
        foreach (var (name, color) in new[] { ("Blue", ScreenLook.Blue), ("Red", ScreenLook.Red) })
        {
            var round = Ui.Button(row.Object, name, Place.Sized(150, 150), ScreenLook.Key(color) with { Radius = BoxStyle.Round });
            Literal(round.Object, "Text", Place.Fill(new Padding(20, 20, 10, 24)), name == "Blue" ? "+1" : "0", 64, outline: 6);
            if (name == "Blue")
                round.OnClick.Bind(board, static b => b.Count());
            else
                round.OnClick.Bind(board, static b => b.Reset());
        }
        var toggle = Ui.Toggle(
            row.Object,
            "Toggle",
            Place.Sized(110, 110),
            new BoxStyle { Fill = ScreenLook.Track, Border = ScreenLook.Ink, BorderWidth = 8, Radius = 30 },
            new BoxStyle { Fill = ScreenLook.Sun, Shine = ScreenLook.SunLight, Radius = 16 },
            inset: 22);
        toggle.Value = true;
        toggle.OnChanged.BindValue(board, static (b, value) => b.ShowLines(value));
    }

    private static void BuildImages(SceneObject canvas)
    {
        var row = Ui.Row(canvas, "Images", Place.Top(0, 610, 990, 110), spacing: 20);
        foreach (var (amount, clockwise) in new[] { (0.3f, true), (0.3f, false), (0.8f, true) })
        {
            var back = Ui.Box(row.Object, "Cooldown", Place.Sized(110, 110), ScreenLook.Panel, BoxStyle.Round);
            var fill = Ui.Box(back.Object, "Fill", Place.Fill(10), ScreenLook.Sun, BoxStyle.Round);
            fill.Mode = ImageMode.Filled;
            fill.FillStyle = FillStyle.Round;
            fill.FillFrom = Side.Top;
            fill.FillAmount = amount;
            fill.FillClockwise = clockwise;
        }
        var frame = ContentStore.Shared("frame picture", static () => new Sprite(DrawFrame(), border: new Vector4(12)));
        Ui.Picture(row.Object, "Sliced", Place.Sized(220, 110), frame).Mode = ImageMode.Sliced;
        var repeated = Ui.Texture(row.Object, "Repeated", Place.Sized(220, 110), ContentStore.Shared("checks", static () => DrawFrame()));
        repeated.UvRect = new Rect(0, 0, 6, 3);
        var faded = Ui.Box(row.Object, "Faded", Place.Sized(110, 110), ScreenLook.Key(ScreenLook.Red));
        faded.Object.Add<CanvasGroup>().Alpha = 0.4f;
    }

    private static Texture DrawFrame()
    {
        const int size = 36;
        var texture = new Texture(size, size);
        for (var y = 0; y < size; y++)
        {
            for (var x = 0; x < size; x++)
            {
                var edge = Math.Min(Math.Min(x, y), Math.Min(size - 1 - x, size - 1 - y));
                texture.SetPixel(x, y, edge < 4 ? ScreenLook.Ink : edge < 8 ? ScreenLook.SunLight : ScreenLook.Sun);
            }
        }
        texture.Apply();
        return texture;
    }

    private static SceneObject BuildLines(SceneObject canvas)
    {
        var card = Ui.Box(canvas, "Scripts", Place.Top(0, 745, 990, 660), ScreenLook.Card).Object;
        for (var i = 0; i < Scripts.Length; i++)
        {
            var (script, text) = Scripts[i];
            var y = 26 + i * 61;
            var name = Literal(card, script, Place.TopLeft(40, y, 240, 56), script, 32);
            name.Alignment = Alignment.MiddleLeft;
            name.Color = ScreenLook.SunLight;
            Literal(card, script + " text", Place.TopLeft(290, y, 660, 56), text, 44);
        }
        return card;
    }

    /// <summary>Shows the test texts again, in cells so narrow that the texts have to wrap and shrink.</summary>
    private static SceneObject BuildWrapped(SceneObject canvas)
    {
        var card = Ui.Box(canvas, "Wrapped", Place.Top(0, 745, 990, 660), ScreenLook.Card).Object;
        for (var i = 0; i < Scripts.Length; i++)
        {
            var cell = Ui.Box(card, Scripts[i].Script, Place.TopLeft(30 + i % 2 * 475, 26 + i / 2 * 124, 455, 112), ScreenLook.Track, 24);
            Literal(cell.Object, "Text", Place.Fill(new Padding(50, 50, 6, 6)), Scripts[i].Text, 46);
        }
        return card;
    }

    private static void BuildSounds(SceneObject canvas, WidgetsBoard board)
    {
        var list = Ui.List(canvas, "Sounds", Place.Bottom(0, 40, 990, 440), spacing: 12);
        var types = Enum.GetValues<ClipType>();
        for (var i = 0; i < types.Length; i += 3)
        {
            var row = Ui.Row(list.Content!.Object, "Row", Place.Sized(990, 92), spacing: 12);
            row.ChildWidth = ChildSize.Share;
            for (var j = i; j < Math.Min(i + 3, types.Length); j++)
            {
                if ((int)types[j] < 0)
                    continue;
                var number = (int)types[j];
                var play = Ui.Button(row.Object, types[j].ToString(), Place.Sized(320, 92), ScreenLook.Pill);
                var text = number.ToString(CultureInfo.InvariantCulture) + " " + types[j];
                Literal(play.Object, "Text", Place.Fill(new Padding(24, 24, 6, 6)), text, 32).Wrapping = WrapMode.NotAllowed;
                play.OnClick.Bind(board, static (b, clip) => b.Play(clip), number);
            }
        }
    }
}
