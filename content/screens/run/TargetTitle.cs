using System.Globalization;
using Palvane.Localization;
using Utils.Localizations;

namespace GameContent;

/// <summary>
/// Says at the hit that the target is hit, in the largest words of a run, or by how much it was missed. Scores wait until it is
/// gone.
/// </summary>
internal sealed class TargetTitle : Component
{
    // Real seconds
    private const float Shown = 2.1f;
    private const float Leaving = 0.2f;

    /// <summary>The editions in which goals are scored.</summary>
    private static readonly EditionSet Scores = new(
        MultiProjectTypeEnum.Yorvane,
        MultiProjectTypeEnum.Estrago,
        MultiProjectTypeEnum.Fenwarl,
        MultiProjectTypeEnum.Marquesh
    );

    /// <summary>From the upper edge.</summary>
    private const float Down = 330;

    // Over a hit it is higher and smaller, in the place of the gauges: between it and the winner is the face of what he has hit.
    private const float Higher = 210;
    private const float Smaller = 0.78f;

    // The same of the second line, and of a single word.
    private const float SecondHigher = 42, SecondSmaller = 0.78f;
    private const float AloneHigher = 190;

    public CanvasGroup scores = null!;
    public CanvasGroup gauges = null!;
    public SceneObject title = null!;
    public UiText first = null!;
    public UiText second = null!;

    private float _time;
    private string? _key;
    private int _metres;
    private int _heart;
    private Vector3 _place, _second;

    public static void Build(SceneObject board, CanvasGroup scores, CanvasGroup gauges)
    {
        var holder = Ui.Group(board, "TargetTitle", Place.Fill());
        var title = Ui.Group(holder, "Words", Place.Top(0, Down, 1040, 520));
        title.Transform.LocalEuler = new Vector3(0, 0, 5);
        var made = holder.Add<TargetTitle>();
        made.scores = scores;
        made.gauges = gauges;
        made.title = title;
        made.first = Line("First", 0, 212, Color.White);
        made.second = Line("Second", 215, 262, ScreenLook.Sun);
        title.SetActive(false);

        UiText Line(string name, float y, int size, Color color)
        {
            var line = ScreenLook.Text(title, name, Place.Top(0, y, 950, 280), "", size, outline: 21);
            line.Color = color;
            line.Wrapping = WrapMode.NotAllowed;
            return line;
        }
    }

    /// <summary>Once in a run.</summary>
    /// <param name="metres">For texts with a figure.</param>
    public void Say(string key, int metres = 0)
    {
        if (_key is null)
        {
            _key = key;
            _metres = metres;
        }
    }

    /// <summary>The middle is hit, which pays so much more. It comes just before the hit or after it.</summary>
    public void SayBullseye(int coins)
    {
        _key = "bullseye";
        _heart = coins;
        if (_time is > 0 and < Shown)
            Begin(_key);
    }

    private bool IsHit => GameManager.win || _heart > 0;

    protected override void OnFirstFrame() => (_place, _second) = (title.Transform.LocalPosition, second.Transform.LocalPosition);

    protected override void FrameStep()
    {
        // Who has cured a patient has hit nothing.
        if (GameManager.win && !(GameManager.liveOps && ClinicWay.IsHere))
            Say(Scores.HasCurrent ? "yorvane_video_completed" : "mission_completed");
        // The result has a title of its own, where a drift that has just ended would still be told.
        var isOver = BoardManager.Instance is { CurrentBoard: Board.resultPage };
        if (isOver)
            scores.Alpha = 0;
        if (_key is null || _time > Shown)
            return;
        if (_time == 0)
            Begin(_key);
        // The title of the result says it again.
        _time += isOver ? Shown : Time.RealDelta;
        RunTexts.HasRoom(RunText.Title);
        if (IsHit)
            RunTexts.HasRoom(RunText.Blow);
        // Springs in and overshoots a little.
        var size = 1 + 0.5f * MathF.Exp(-9 * _time) * MathF.Cos(22 * _time) - 1.5f * MathF.Exp(-30 * _time);
        var shown = Maths.Clamp01((Shown - _time) / Leaving);
        title.Transform.LocalScale = new Vector3(size * shown * (IsHit ? Smaller : 1));
        title.Transform.LocalPosition = _place + (IsHit ? Higher : 0) * Vector3.UnitY;
        gauges.Alpha = IsHit ? 1 - shown : 1;
        if (_time <= Shown)
            return;
        title.SetActive(false);
        scores.Alpha = isOver ? 0 : 1;
    }

    private void Begin(string key)
    {
        var text = LocalizeString.GetLocalizeOrReplaceKey(key);
        // Metres are written small.
        var words = _metres > 0 ? string.Format(CultureInfo.InvariantCulture, text, _metres) : text.ToUpperInvariant();
        // The last word stands below; languages without spaces have one line.
        var cut = words.LastIndexOf(' ');
        (first.Text, second.Text) = _heart > 0 ? (words, string.Create(CultureInfo.InvariantCulture, $"+{_heart}"))
            : cut < 0 ? ("", words) : (words[..cut], words[(cut + 1)..]);
        var isAlone = cut < 0 && _heart == 0;
        second.Transform.LocalPosition = _second + (!IsHit ? 0 : isAlone ? AloneHigher : SecondHigher) * Vector3.UnitY;
        second.Transform.LocalScale = new Vector3(IsHit && !isAlone ? SecondSmaller : 1);
        title.SetActive(true);
        scores.Alpha = 0;
    }
}
