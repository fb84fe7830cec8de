using System.Globalization;
using Palvane;
using Utils.Localizations;

namespace GameContent;

/// <summary>
/// Shows in large figures how much speed a ring has added. When the figures disappear, the text of the speedometer bounces.
/// </summary>
internal sealed class SpeedGain : Component
{
    private const float KilometresPerHour = 3.6f;

    /// <summary>Smallest change of the speed that is shown, in metres per second. Smaller changes would be shown as "+0 MPH".</summary>
    private const float MinChange = 0.25f;

    /// <summary>The text with the gain in speed is visible for this long, in seconds.</summary>
    private const float VisibleTime = 0.85f;

    /// <summary>The text with the gain in speed shrinks for this long before it disappears, in seconds.</summary>
    private const float LeaveTime = 0.1f;

    /// <summary>How long the text of the speedometer bounces, in seconds.</summary>
    private const float JumpTime = 0.6f;

    /// <summary>
    /// Largest width of a text, as a fraction of the width of its place, so that the text doesn't touch the displays beside it.
    /// </summary>
    private const float MaxWidthShare = 0.9f;

    /// <summary>Largest height of a text, in pixels. It limits the size of texts with two lines.</summary>
    private const float MaxHeight = 212;

    /// <summary>Scale to which a text shrinks before it disappears. Smaller texts can't be read.</summary>
    private const float MinScale = 0.7f;

    /// <summary>Colour of the speedometer while its text bounces.</summary>
    private static readonly Color JumpColor = Color.Lerp(Palette.Cyan, Color.White, 0.45f);

    /// <summary>Colour of the text for a loss of speed. It is light enough to be read in front of a red sky.</summary>
    private static readonly Color LossColor = Color.Lerp(Palette.RailRed, Color.White, 0.6f);

    /// <summary>Place of the text for thrown characters: below the coins and beside the character, where the text covers neither.</summary>
    private static readonly Place ThrownPlace = Place.TopLeft(42, 425, 320, 110).Around(0.5f, 0.5f);

    public UiText gain = null!;
    public UiText speed = null!;

    private float _time = float.MaxValue;
    private float _maxScale = 1;

    private static bool HasOwnPlace => EditionSet.Thrown.HasCurrent;

    /// <summary>
    /// Whether a gain in speed can be shown now. On a road this is still possible after the first hit, because the run continues.
    /// </summary>
    private static bool CanShow =>
        RunView.DriverFlies || RacePath.Ins is not null || NewCarCounterManager.Instance?.CarScript is not { afterFirstHit: true };

    public static void Build(SceneObject board, UiText speed)
    {
        var made = Ui.Group(board, "SpeedGain", HasOwnPlace ? ThrownPlace : RunTexts.Top).Add<SpeedGain>();
        made.speed = speed;
        made.gain = ScreenLook.Number(made.Object, "Gain", Place.Fill(), 112, outline: 15);
        made.gain.Enabled = false;
    }

    /// <summary>Shows how much speed was gained or lost.</summary>
    /// <param name="metres">The gain in metres per second. Negative for a loss.</param>
    public void Show(float metres)
    {
        if (Math.Abs(metres) < MinChange)
            return;
        Begin((metres < 0 ? "-" : "+") + Speedometer.Tell(Math.Abs(metres) * KilometresPerHour), metres < 0 ? LossColor : Color.White);
    }

    /// <summary>Shows how much longer the flight has become.</summary>
    /// <param name="metres">The gain in metres.</param>
    public void ShowDistance(float metres) => Begin(DistanceText(metres), Color.White);

    // The two invisible characters keep the plus to the left of the number in Hebrew and Arabic, too.
    private static string DistanceText(float metres) =>
        LocalizeString.GetStringFormat(
            "distance_counter",
            "{0} m",
            string.Create(CultureInfo.InvariantCulture, $"\u202A+{MathF.Round(metres)}\u202C")
        );

    /// <summary>Shows a word that names the source of the speed, in place of the number.</summary>
    public void ShowWord(string key) => Begin(LocalizeString.GetLocalizeOrReplaceKey(key), ScreenLook.Sun);

    private void Begin(string text, Color color)
    {
        gain.Text = Core.Localization is { } texts ? texts.ApplyBiDi(text) : text;
        gain.Color = color;
        _time = 0;
        _maxScale = Math.Min(MaxWidthShare * gain.Object.Rect.Width / gain.PreferredWidth, MaxHeight / gain.PreferredHeight);
    }

    protected override void FrameStep()
    {
        if (_time > VisibleTime + JumpTime)
            return;
        _time += Time.RealDelta;
        // Hide the text as soon as the run is over, because it would cover the result screen.
        gain.Enabled = GameManager.inGameplay && _time < VisibleTime && (
            HasOwnPlace ? RunTexts.HasRoom(RunText.Overlay) : CanShow && RunTexts.HasRoom(RunText.SpeedGain)
        );
        // When the text appears, it grows quickly, but not so far that it touches the texts beside it.
        gain.Transform.LocalScale = new Vector3(
            Maths.Lerp(MinScale, 1, (VisibleTime - _time) / LeaveTime) * Math.Min(
                _maxScale,
                1 + 0.6f * MathF.Exp(-10 * _time) * MathF.Cos(20 * _time)
            )
        );
        var jump = _time < VisibleTime ? 0 : Maths.Clamp01(1 - (_time - VisibleTime) / JumpTime);
        jump *= jump;
        speed.Transform.LocalScale = new Vector3(1 + 0.5f * jump);
        speed.Color = Color.Lerp(Color.White, JumpColor, jump);
    }
}
