namespace GameContent;

/// <summary>The wheel of fortune itself: fields with prizes, pegs between them, and a pointer that the pegs flick.</summary>
internal static class PrizeWheel
{
    private const float Radius = 430;

    /// <summary>Index of the field below the pointer before the first spin. The first spin always ends on another field.</summary>
    private const int FirstOnTop = 4;

    private static readonly Color[] Fields =
        [Color.Hex("#F0532D"), Color.Hex("#FF9A1F"), ScreenLook.Sun, Color.Hex("#27B36A"), Color.Hex("#2F86E0"), Color.Hex("#8A4FD0")];

    public static void Add(SceneObject panel, FortuneWheelPopup popup, Sprite?[] prizes)
    {
        var middle = Ui.Group(panel, "Wheel", Place.Middle(0, 110, 0, 0));
        var rim = new BoxStyle { Fill = ScreenLook.Ink, Border = ScreenLook.Sun, BorderWidth = 16, Radius = BoxStyle.Round };
        Ui.Box(middle, "Rim", Place.Sized(2 * Radius + 56, 2 * Radius + 56), rim);
        var wheel = Ui.Group(middle, "Turning", Place.Sized(0, 0));
        var pegs = Ui.Group(middle, "Pegs", Place.Sized(0, 0));
        popup.rotateObject = wheel.Transform;
        popup.rotateObject2 = pegs.Transform;
        var share = 1f / prizes.Length;
        for (var i = 0; i < prizes.Length; i++)
        {
            AddSlot(wheel, prizes[i], Fields[i % Fields.Length], share);
            var (sin, cos) = MathF.SinCos((i + 0.5f) * share * MathF.Tau);
            Ui.Box(pegs, "Peg", Place.Middle(sin * (Radius + 4), cos * (Radius + 4), 26, 26), Color.White, BoxStyle.Round);
        }
        wheel.Transform.LocalEuler = pegs.Transform.LocalEuler = new Vector3(0, 0, FirstOnTop * share * 360);
        Ui.Box(
            middle,
            "Hub",
            Place.Sized(130, 130),
            new BoxStyle
            {
                Fill = ScreenLook.Red,
                Border = Color.White,
                BorderWidth = 14,
                Radius = BoxStyle.Round,
            }
        );
        AddPointer(middle, wheel.Transform);
        var won = wheel.Add<WonField>();
        won.Enabled = false;
        popup.OnRotateEvents.OnStopRotate.Bind(won, static w => w.Enabled = true);
    }

    /// <summary>Index of the field below the pointer.</summary>
    public static int OnTop(Transform wheel) => (int)MathF.Round(wheel.LocalEuler.Z / 360 * wheel.ChildCount) % wheel.ChildCount;

    private static void AddPointer(SceneObject middle, Transform wheel)
    {
        var pointer = Ui.Group(middle, "Pointer", Place.Middle(0, Radius + 62, 0, 0));
        var tip = Ui.Box(
            pointer,
            "Tip",
            Place.Middle(0, -44, 74, 74),
            new BoxStyle
            {
                Fill = ScreenLook.Red,
                Border = Color.White,
                BorderWidth = 10,
                Radius = 16,
            }
        );
        tip.Transform.LocalEuler = new Vector3(0, 0, 45);
        pointer.Add<FlickedPointer>().wheel = wheel;
    }

    /// <summary>Adds a field of the wheel, with its prize near the rim. The popup rotates the field to its place on the wheel.</summary>
    private static void AddSlot(SceneObject wheel, Sprite? prize, Color color, float share)
    {
        var slot = Ui.Group(wheel, "Slot", Place.Sized(0, 0));
        var field = Ui.Box(slot, "Field", Place.Sized(2 * Radius, 2 * Radius), prize == null ? ScreenLook.Track : color, BoxStyle.Round);
        field.Mode = ImageMode.Filled;
        field.FillStyle = FillStyle.Round;
        field.FillFrom = Side.Top;
        field.FillAmount = share;
        field.Transform.LocalEuler = new Vector3(0, 0, share * 180);
        if (prize == null)
            return;
        Sheet.Picture(slot, "Prize", Place.Middle(0, Radius * 0.6f, 116, 116), prize);
        ScreenLook.Number(slot, "Value", Place.Middle(0, Radius * 0.84f, 200, 70), 46, outline: 7);
    }
}
