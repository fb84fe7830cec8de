using System.Globalization;
using Utils.Localizations;

namespace GameContent;

/// <summary>What a ring has given, in large figures. As they go, the speed jumps.</summary>
internal sealed class SpeedGain : Component
{
    private const float KilometresPerHour = 3.6f;

    // Seconds
    private const float Shown = 0.85f;
    private const float Leaving = 0.1f;
    private const float Jumping = 0.6f;

    /// <summary>The share of its place that a long text takes: none touches what stands beside it.</summary>
    private const float Filled = 0.9f;

    /// <summary>Of two lines. One is larger.</summary>
    private const float Tallest = 212;

    /// <summary>Metres, which are told as ten.</summary>
    private const float WorthTelling = 9.5f;

    /// <summary>Of its size, to which it shrinks before it is gone: it is read until then.</summary>
    private const float Smallest = 0.7f;

    /// <summary>Of the speed that jumps.</summary>
    private static readonly Color Bright = Color.Lerp(Palette.Cyan, Color.White, 0.45f);

    /// <summary>Light enough to be read before a red sky.</summary>
    private static readonly Color Lost = Color.Lerp(Palette.RailRed, Color.White, 0.6f);

    /// <summary>
    /// Below the coins, which somebody earns all the time while he is thrown on, and beside him: what was done well is told at
    /// once.
    /// </summary>
    private static readonly Place Lower = Place.TopLeft(42, 425, 320, 110).Around(0.5f, 0.5f);

    public UiText gain = null!;
    public UiText speed = null!;

    private float _time = float.MaxValue;
    private float _most = 1;

    private static bool HasOwnPlace => EditionSet.Thrown.HasCurrent;

    /// <summary>On a road the run goes on after the first hit.</summary>
    private static bool IsOnWay =>
        RunView.DriverFlies || RacePath.Ins is not null || NewCarCounterManager.Instance?.CarScript is not { afterFirstHit: true };

    public static void Build(SceneObject board, UiText speed)
    {
        var made = Ui.Group(board, "SpeedGain", HasOwnPlace ? Lower : RunTexts.Top).Add<SpeedGain>();
        made.speed = speed;
        made.gain = ScreenLook.Number(made.Object, "Gain", Place.Fill(), 112, outline: 15);
        made.gain.Enabled = false;
    }

    /// <param name="metres">A second; less than 0: he has lost them.</param>
    public void Show(float metres)
    {
        Begin((metres < 0 ? "-" : "+") + Speedometer.Tell(Math.Abs(metres) * KilometresPerHour), metres < 0 ? Lost : Color.White);
    }

    /// <param name="metres">By which the flight leads farther.</param>
    public void ShowWay(float metres) => Begin(Farther(metres), Color.White);

    /// <summary>
    /// The same for what was bought, in the words and the colour in which the card said it. Beside what a ring gives, a few
    /// metres would look like a bad buy.
    /// </summary>
    public void ShowUpgrade(float metres)
    {
        if (metres < WorthTelling)
            Call("upgraded");
        else
            Begin($"{LocalizeString.GetLocalizeOrReplaceKey("upgraded")}\n{Farther(metres)}", ScreenLook.Sun);
    }

    private static string Farther(float metres) =>
        "+" + LocalizeString.GetStringFormat("distance_counter", "{0} m", MathF.Round(metres).ToString(CultureInfo.InvariantCulture));

    /// <summary>A word for what gave it, in its place.</summary>
    public void Call(string key) => Begin(LocalizeString.GetLocalizeOrReplaceKey(key), ScreenLook.Sun);

    private void Begin(string text, Color color)
    {
        gain.Text = text;
        gain.Color = color;
        _time = 0;
        _most = Math.Min(Filled * gain.Object.Rect.Width / gain.PreferredWidth, Tallest / gain.PreferredHeight);
    }

    protected override void FrameStep()
    {
        if (_time > Shown + Jumping)
            return;
        _time += Time.RealDelta;
        gain.Enabled = _time < Shown && (HasOwnPlace ? RunTexts.HasRoom(RunText.Overlay) : IsOnWay && RunTexts.HasRoom(RunText.SpeedGain));
        // Springs in, over nothing beside it.
        gain.Transform.LocalScale = new Vector3(
            Maths.Lerp(Smallest, 1, (Shown - _time) / Leaving) * Math.Min(_most, 1 + 0.6f * MathF.Exp(-10 * _time) * MathF.Cos(20 * _time))
        );
        var jump = _time < Shown ? 0 : Maths.Clamp01(1 - (_time - Shown) / Jumping);
        jump *= jump;
        speed.Transform.LocalScale = new Vector3(1 + 0.5f * jump);
        speed.Color = Color.Lerp(Color.White, Bright, jump);
    }
}
