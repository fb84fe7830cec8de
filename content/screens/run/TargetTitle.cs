using System.Globalization;
using Palvane.Localization;
using Utils.Localizations;

namespace GameContent;

/// <summary>
/// Shows a large title that says that the target was hit, or by how much it was missed. Scores appear only after the title is gone.
/// </summary>
internal sealed class TargetTitle : Component
{
    /// <summary>How long the title is shown, in seconds of real time.</summary>
    private const float VisibleTime = 2.1f;

    /// <summary>How long the title takes to disappear, in seconds of real time.</summary>
    private const float LeaveTime = 0.2f;

    /// <summary>The editions in which goals are scored.</summary>
    private static readonly EditionSet GoalEditions = new(
        MultiProjectTypeEnum.Yorvane,
        MultiProjectTypeEnum.Estrago,
        MultiProjectTypeEnum.Fenwarl,
        MultiProjectTypeEnum.Marquesh
    );

    /// <summary>Distance from the top of the screen to the title, in pixels.</summary>
    private const float TitleTop = 330;

    /// <summary>
    /// How much higher the title is shown after the target was hit, in screen units. The title takes the place of the gauges, so that the
    /// target and the vehicle or character are visible below it.
    /// </summary>
    private const float HitRise = 210;

    /// <summary>Scale of the title after the target was hit.</summary>
    private const float HitScale = 0.78f;

    /// <summary>How much higher the title's second line is shown after the target was hit, in screen units.</summary>
    private const float SecondLineRise = 42;

    /// <summary>Scale of the title's second line after the target was hit.</summary>
    private const float SecondLineScale = 0.78f;

    /// <summary>How much higher a title that consists of a single word is shown, in screen units.</summary>
    private const float SingleWordRise = 190;

    public CanvasGroup scores = null!;
    public CanvasGroup gauges = null!;
    public SceneObject title = null!;
    public UiText first = null!;
    public UiText second = null!;

    private float _time;
    private string? _key;
    private int _metres;
    private int _bullseyeCoins;
    private Vector3 _place, _second;

    public static void Build(SceneObject board, CanvasGroup scores, CanvasGroup gauges)
    {
        var holder = Ui.Group(board, "TargetTitle", Place.Fill());
        var title = Ui.Group(holder, "Words", Place.Top(0, TitleTop, 1040, 520));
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

    /// <summary>Shows a title. Only the first call in a run counts.</summary>
    /// <param name="metres">The number to insert into texts that contain a number.</param>
    public void Say(string key, int metres = 0)
    {
        if (_key is null)
        {
            _key = key;
            _metres = metres;
        }
    }

    /// <summary>
    /// Shows that the middle was hit, which pays additional coins. Called shortly before or after the hit itself.
    /// </summary>
    public void SayBullseye(int coins)
    {
        _key = "bullseye";
        _bullseyeCoins = coins;
        if (_time is > 0 and < VisibleTime)
            Begin(_key);
    }

    /// <summary>Whether the mission is won. <see cref="GameManager.win"/> stays false in missions.</summary>
    private static bool HasWonMission => GameManager.liveOps && LiveOpsManager.Instance is { win: true };

    private static bool HasWon => GameManager.win || HasWonMission;

    private bool IsHit => HasWon || _bullseyeCoins > 0;

    protected override void OnFirstFrame()
    {
        _place = title.Transform.LocalPosition;
        _second = second.Transform.LocalPosition;
    }

    protected override void FrameStep()
    {
        // Don't show this title in bonus levels in which the player cures patients, because a win there isn't a hit.
        if (HasWon && !(GameManager.liveOps && ClinicAccess.IsHere))
            Say(GoalEditions.HasCurrent ? "yorvane_video_completed" : "mission_completed");
        // Hide the scores on the result screen, because that screen shows the coins for the whole run.
        var isOver =
            BoardManager.Instance is { CurrentBoard: Board.resultPage }
            || HasWonMission && LiveOpsResultScreenController.Instance is { boardAnim.show: true };
        if (isOver)
            scores.Alpha = 0;
        if (_key is null || _time > VisibleTime)
            return;
        if (_time == 0)
            Begin(_key);
        // End the title at once when the result screen appears, because that screen shows the same information.
        _time += isOver ? VisibleTime : Time.RealDelta;
        RunTexts.HasRoom(RunText.Title);
        if (IsHit)
            RunTexts.HasRoom(RunText.Payment);
        // When the title appears, it grows quickly to a little more than its final size and then settles.
        var size = 1 + 0.5f * MathF.Exp(-9 * _time) * MathF.Cos(22 * _time) - 1.5f * MathF.Exp(-30 * _time);
        var shown = Maths.Clamp01((VisibleTime - _time) / LeaveTime);
        title.Transform.LocalScale = new Vector3(size * shown * (IsHit ? HitScale : 1));
        title.Transform.LocalPosition = _place + (IsHit ? HitRise : 0) * Vector3.UnitY;
        gauges.Alpha = IsHit ? 1 - shown : 1;
        if (_time <= VisibleTime)
            return;
        title.SetActive(false);
        scores.Alpha = isOver ? 0 : 1;
    }

    private void Begin(string key)
    {
        var text = LocalizeString.GetLocalizeOrReplaceKey(key);
        // Write titles in capitals, except those that contain a distance.
        var words = _metres > 0 ? string.Format(CultureInfo.InvariantCulture, text, _metres) : text.ToUpperInvariant();
        // Put the last word on the second line. In languages without spaces there is only one line.
        var cut = words.LastIndexOf(' ');
        (first.Text, second.Text) = _bullseyeCoins > 0 ? (words, string.Create(CultureInfo.InvariantCulture, $"+{_bullseyeCoins}"))
            : cut < 0 ? ("", words) : (words[..cut], words[(cut + 1)..]);
        var isAlone = cut < 0 && _bullseyeCoins == 0;
        second.Transform.LocalPosition = _second + (!IsHit ? 0 : isAlone ? SingleWordRise : SecondLineRise) * Vector3.UnitY;
        second.Transform.LocalScale = new Vector3(IsHit && !isAlone ? SecondLineScale : 1);
        title.SetActive(true);
        scores.Alpha = 0;
    }
}
