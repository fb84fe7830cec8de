using System.Globalization;

namespace GameContent;

/// <summary>Counts the snowmen that fall in a run, and calls out who has knocked over a whole rack at once.</summary>
internal sealed class PinScore : Component
{
    private const float Bounce = 0.45f;
    private const float Calm = 5;

    public UiText count = null!;

    private int _fallen;
    private float _bounce;

    public static SceneObject Build()
    {
        var pill = Ui.Box(Ui.Canvas("Canvas-Pins"), "Pins", Place.TopRight(45, 297, 210, 92), ScreenLook.Pill).Object;
        Ui.Picture(pill, "Snowman", Place.Left(10, 0, 84, 84), Portrait.Of("pin snowman", new Vector3(0, 200, 0), static mesh => mesh.Add(WinterThings.Snowman))).TakesPointer = false;
        var score = pill.Add<PinScore>();
        score.count = ScreenLook.Number(pill, "Count", Place.Left(92, 0, 108, 84), 58);
        score.count.Text = "0";
        return pill;
    }

    public void Add(int fallen, bool isStrike)
    {
        _fallen += fallen;
        _bounce = Bounce;
        count.Text = _fallen.ToString(CultureInfo.CurrentCulture);
        if (isStrike)
            Search.First<SpeedGain>()?.Call("strike");
    }

    protected override void FrameStep()
    {
        _bounce *= MathF.Exp(-Calm * Time.RealDelta);
        count.Transform.LocalScale = new Vector3(1 + _bounce);
    }
}
