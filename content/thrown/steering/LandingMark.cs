namespace GameContent;

/// <summary>
/// Where the one who flies over the roofs will come down lies a white disc, and around the hand that he can reach a ring: it turns
/// green as soon as the disc is in it.
/// </summary>
internal sealed class LandingMark : Component
{
    /// <summary>Metres of his middle above a roof on which he lies.</summary>
    private const float Lying = 1;

    /// <summary>Metres ahead of the place where he will come down, or behind it: a hand that is farther off is out of reach.</summary>
    private const float Reach = 9;

    /// <summary>
    /// Metres by which the ring lies off the middle of its hand, toward the disc: who comes down there passes the hand before
    /// that.
    /// </summary>
    private const float Off = 3;

    /// <summary>Seconds before he comes down in which the first run waits for who has not steered to the second hand.</summary>
    private const float Late = 0.7f;

    private SlowLesson _lesson = null!;
    private SceneObject _missing = null!;
    private SceneObject _meeting = null!;
    private SceneObject _landing = null!;
    private List<SlappingHand> _hands = [];
    private ThrownView? _view;

    /// <summary>Of the roofs, in metres.</summary>
    private float _top;

    private float _left;

    public static void Put(SceneBuilder s, SceneObject scenery, float top)
    {
        var mark = s.Object("LandingMark", scenery).Add<LandingMark>();
        mark._top = top;
        mark._missing = Lay(Palette.Yellow);
        mark._meeting = Lay(Palette.SignalGreen);
        mark._landing = Lay(Palette.White, 0.5f);
        TapHint.Put(high: TapHint.Low);
        mark._lesson = SlowLesson.AddTo(
            mark.Object,
            isNow: () => mark._missing.ActiveSelf && mark._left < Late && TapHint.IsClear(mark.Transform.Position),
            isDone: () => mark._hands is [{ Enabled: false }, { Enabled: false }, ..]
        );

        SceneObject Lay(Color color, float radius = 2.3f)
        {
            var ring = s.Put("Mark", Descent.Ring(radius, 0.8f, color.WithAlpha(0)), Paints.Shining, mark.Object).WithoutShadow();
            ring.SetActive(false);
            return ring;
        }
    }

    protected override void OnFirstFrame() => (_hands, _view) = (Transform.Parent!.AllBelow<SlappingHand>(), Search.First<ThrownView>());

    protected override void FrameStep()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } || body.Position.Y < _top + 2 * Lying)
        {
            Show(isShown: false, isMet: false);
            return;
        }
        var left = _left = body.SecondsTo(_top + Lying);
        var place = new Vector3(Swerve.Ins?.AsideIn(left, body) ?? body.Position.X, _top, body.Position.Z + body.Velocity.Z * left);
        var nearest = Nearest(place);
        if (nearest is { } hand)
            Transform.Position =
                hand.Transform.Position + new Vector3(0, 0.15f, Maths.Clamp(place.Z - hand.Transform.Position.Z, -Off, Off));
        foreach (var each in _hands)
            each.isNext = each == nearest;
        _landing.Transform.Position = place + new Vector3(0, 0.3f, 0);
        Show(nearest != null, nearest is { } one && one.Reaches(place));
        if (_lesson.IsSlow)
            TapHint.PointAt(Transform.Position);
    }

    private SlappingHand? Nearest(Vector3 place)
    {
        var nearest = default(SlappingHand);
        var least = Reach;
        foreach (var hand in _hands)
            if (hand.Enabled && Math.Abs(hand.Transform.Position.Z - place.Z) is var way && way < least)
            {
                nearest = hand;
                least = way;
            }
        return nearest;
    }

    private void Show(bool isShown, bool isMet)
    {
        _missing.SetActive(isShown && !isMet);
        _meeting.SetActive(isShown && isMet);
        _landing.SetActive(isShown);
        if (_view.OrNone() is { } view)
            view.aim = isShown ? Transform.Position : null;
    }
}
