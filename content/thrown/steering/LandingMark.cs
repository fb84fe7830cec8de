namespace GameContent;

/// <summary>
/// Giant hands on the roofs slap a landing character onward. This component shows a white disc where he will land, and a ring around the
/// nearest hand. The ring turns green when the hand can reach him there.
/// </summary>
internal sealed class LandingMark : Component
{
    /// <summary>Height of the middle of a character who lies on a roof, in metres.</summary>
    private const float LyingHeight = 1;

    /// <summary>
    /// The ring appears around a giant hand if the character will land within this distance of it along the course, in metres.
    /// </summary>
    private const float MaxHandDistance = 9;

    /// <summary>
    /// A ring marks the giant hand that can slap the character onward. A white disc marks where he will land. The ring can move this far
    /// from the hand toward the disc, in metres, because the hand also reaches a character who lands a little before or behind it.
    /// </summary>
    private const float MaxRingOffset = 3;

    /// <summary>
    /// In the first runs, time slows down this many seconds before the landing. Players then learn to steer to the giant hand that slaps
    /// the character onward.
    /// </summary>
    private const float PauseTime = 1.5f;

    private SceneObject _missedRing = null!;
    private SceneObject _hitRing = null!;
    private SceneObject _disc = null!;
    private List<SlappingHand> _hands = [];
    private ThrownView? _view;

    /// <summary>Height of the roofs on which the character lands, in metres.</summary>
    private float _roofHeight;

    private float _seconds;

    public static void Put(SceneBuilder s, SceneObject scenery, float roofHeight)
    {
        var mark = s.Object("LandingMark", scenery).Add<LandingMark>();
        mark._roofHeight = roofHeight;
        mark._missedRing = AddRing(Palette.Yellow);
        mark._hitRing = AddRing(Palette.SignalGreen);
        mark._disc = AddRing(Palette.White, 0.5f);
        SlowLesson.AddTo(
            mark.Object,
            isNow: () => mark._missedRing.ActiveSelf && mark._seconds < PauseTime && TapHint.IsClear(mark.Transform.Position),
            isDone: () => mark._hands is [{ Enabled: false }, { Enabled: false }, ..]
        );

        SceneObject AddRing(Color color, float radius = 2.3f)
        {
            var ring = s.Put("Mark", Descent.Ring(radius, 0.8f, color.WithAlpha(0)), Paints.Shining, mark.Object).WithoutShadow();
            ring.SetActive(false);
            return ring;
        }
    }

    protected override void OnFirstFrame() => (_hands, _view) = (Transform.Parent!.AllBelow<SlappingHand>(), Search.First<ThrownView>());

    protected override void FrameStep()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } || body.Position.Y < _roofHeight + 2 * LyingHeight)
        {
            Show(isShown: false, isMet: false);
            return;
        }
        var seconds = _seconds = body.SecondsTo(_roofHeight + LyingHeight);
        var place =
            new Vector3(Swerve.Ins?.OffsetIn(seconds, body) ?? body.Position.X, _roofHeight, body.Position.Z + body.Velocity.Z * seconds);
        var nearest = Nearest(place);
        if (nearest is { } hand)
            Transform.Position =
                hand.Transform.Position + new Vector3(
                    0,
                    0.15f,
                    Maths.Clamp(place.Z - hand.Transform.Position.Z, -MaxRingOffset, MaxRingOffset)
                );
        foreach (var each in _hands)
            each.isNext = each == nearest;
        _disc.Transform.Position = place + new Vector3(0, 0.3f, 0);
        Show(nearest != null, nearest is { } one && one.Reaches(place));
    }

    private SlappingHand? Nearest(Vector3 place)
    {
        var nearest = default(SlappingHand);
        var smallest = MaxHandDistance;
        foreach (var hand in _hands)
            if (hand.Enabled && Math.Abs(hand.Transform.Position.Z - place.Z) is var distance && distance < smallest)
            {
                nearest = hand;
                smallest = distance;
            }
        return nearest;
    }

    private void Show(bool isShown, bool isMet)
    {
        _missedRing.SetActive(isShown && !isMet);
        _hitRing.SetActive(isShown && isMet);
        _disc.SetActive(isShown);
        if (_view.OrNone() is { } view)
            view.aim = isShown ? Transform.Position : null;
    }
}
