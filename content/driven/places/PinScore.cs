using System.Globalization;

namespace GameContent;

/// <summary>Counter of the snowmen knocked over in a run. It also announces strikes, when a whole rack falls at once.</summary>
internal sealed class PinScore : BouncingCount
{
    private int _fallen;

    public static SceneObject Build()
    {
        var pill = Ui.Box(Ui.Canvas("Canvas-Pins"), "Pins", Place.TopRight(45, 297, 210, 92), ScreenLook.Pill).Object;
        Ui.Picture(
            pill,
            "Snowman",
            Place.Left(10, 0, 84, 84),
            Portrait.Of("pin snowman", new Vector3(0, 200, 0), static mesh => mesh.Add(WinterThings.Snowman))
        ).TakesPointer = false;
        var score = pill.Add<PinScore>();
        score.count = ScreenLook.Number(pill, "Count", Place.Left(92, 0, 108, 84), 58);
        score.count.Text = "0";
        return pill;
    }

    public void Add(int fallen, bool isStrike)
    {
        _fallen += fallen;
        Grow();
        count.Text = _fallen.ToString(CultureInfo.CurrentCulture);
        if (isStrike)
            Search.First<SpeedGain>()?.ShowWord("strike");
    }
}
