namespace GameContent;

/// <summary>A mark on the roofs, where the one who flies over them will come down: a ring with an arrow from it to the hand that he can reach, or a green ring as soon as a hand waits there.</summary>
internal sealed class LandingMark : Component
{
    /// <summary>Metres of his middle above a roof on which he lies.</summary>
    private const float Lying = 1;

    /// <summary>Metres ahead of that place or behind it: a hand that is farther off is out of reach.</summary>
    private const float Reach = 9;

    private SceneObject _missing = null!, _meeting = null!, _arrow = null!;
    private List<SlappingHand> _hands = [];

    /// <summary>Of the roofs, and of the end of the last one, in metres.</summary>
    private float _top, _end;

    public static void Put(SceneBuilder s, SceneObject scenery, float top, float end)
    {
        var mark = s.Object("LandingMark", scenery).Add<LandingMark>();
        (mark._top, mark._end) = (top, end);
        mark._missing = Lay(Descent.Ring(1.3f, 0.5f, Color.White.WithAlpha(0)));
        mark._arrow = Lay(Arrow);
        mark._meeting = Lay(Descent.Ring(1.3f, 0.9f, Color.Hex("3DFF5C").WithAlpha(0)));

        SceneObject Lay(Mesh look)
        {
            var ring = s.Put("Mark", look, Paints.Shining, mark.Object).WithoutShadow();
            ring.SetActive(false);
            return ring;
        }
    }

    protected override void OnFirstFrame() => _hands = Transform.Parent!.AllBelow<SlappingHand>();

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || GameManager.win || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } || body.Position.Y < _top + 2 * Lying)
        {
            Show(isShown: false, isMet: false);
            _arrow.SetActive(false);
            return;
        }
        var left = body.SecondsTo(_top + Lying);
        var place = new Vector3(Swerve.Ins?.AsideIn(left, body) ?? body.Position.X, _top + 0.15f, body.Position.Z + body.Velocity.Z * left);
        Transform.Position = place;
        var nearest = Nearest(place);
        Show(place.Z < _end, nearest is { } one && one.Reaches(place));
        _arrow.SetActive(_missing.Active && nearest != null);
        if (nearest is { } hand)
            _arrow.Transform.Rotation = Maths.LookRotation(hand.Transform.Position with { Y = place.Y } - place);
    }

    private SlappingHand? Nearest(Vector3 place)
    {
        var (nearest, least) = (default(SlappingHand), Reach);
        foreach (var hand in _hands)
            if (hand.Enabled && Math.Abs(hand.Transform.Position.Z - place.Z) is var way && way < least)
                (nearest, least) = (hand, way);
        return nearest;
    }

    private void Show(bool isShown, bool isMet)
    {
        _missing.SetActive(isShown && !isMet);
        _meeting.SetActive(isShown && isMet);
    }

    /// <summary>From the edge of the ring on.</summary>
    private static Mesh Arrow => ContentStore.Shared("mesh landing arrow", static () =>
    {
        var mesh = new MeshBuilder { Variation = 0 }.Paint(Color.White.WithAlpha(0)).Beam(new(0, 0, 1.7f), new(0, 0, 3.2f), 0.6f, 0.1f);
        return mesh.Triangle(new(-1, 0.06f, 3), new(0, 0.06f, 4.5f), new(1, 0.06f, 3)).Build("landing arrow");
    });
}
