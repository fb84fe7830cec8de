namespace GameContent;

/// <summary>A mark on the roofs, where the one who flies over them will come down: a red cross, or a green ring as soon as a hand waits there.</summary>
internal sealed class LandingMark : Component
{
    /// <summary>Metres of his middle above a roof on which he lies.</summary>
    private const float Lying = 1;

    private SceneObject _missing = null!, _meeting = null!;
    private List<SlappingHand> _hands = [];

    /// <summary>Of the roofs, and of the end of the last one, in metres.</summary>
    private float _top, _end;

    public static void Put(SceneBuilder s, SceneObject scenery, float top, float end)
    {
        var mark = s.Object("LandingMark", scenery).Add<LandingMark>();
        (mark._top, mark._end) = (top, end);
        mark._missing = Lay(Cross(Color.Hex("FF2E2E").WithAlpha(0)));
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
            return;
        }
        var left = body.SecondsTo(_top + Lying);
        var place = new Vector3(Swerve.Ins?.AsideIn(left, body) ?? body.Position.X, _top + 0.15f, body.Position.Z + body.Velocity.Z * left);
        Transform.Position = place;
        Show(place.Z < _end, IsMet(place));
    }

    private bool IsMet(Vector3 place)
    {
        foreach (var hand in _hands)
            if (hand.Reaches(place))
                return true;
        return false;
    }

    private void Show(bool isShown, bool isMet)
    {
        _missing.SetActive(isShown && !isMet);
        _meeting.SetActive(isShown && isMet);
    }

    /// <summary>A ring with a cross in it.</summary>
    private static Mesh Cross(Color color) => ContentStore.Shared($"mesh landing mark {color}", () =>
    {
        var mesh = new MeshBuilder { Variation = 0 }.Add(Descent.Ring(1.5f, 0.5f, color)).Paint(color);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Beam(new(-0.75f, 0, side * -0.75f), new(0.75f, 0, side * 0.75f), 0.42f, 0.1f);
        return mesh.Build("landing mark");
    });
}
