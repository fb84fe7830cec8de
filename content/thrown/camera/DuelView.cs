namespace GameContent;

/// <summary>
/// Has the one who is thrown and what he is thrown at in the picture, both whole, from the throw until it is decided.
/// </summary>
internal sealed class DuelView : BorrowedEye
{
    /// <summary>How soon it comes after him.</summary>
    private const float Calm = 16;

    /// <summary>Metres above who has fallen into the water: the eye does not follow him there.</summary>
    private const float Afloat = 0.6f;

    // Metres before a target as wide as a house: there the eye goes back, by this share, so that more of it is seen.
    private const float From = 26;
    private const float To = 6;
    private const float Farther = 0.2f;

    // Metres before the heart of it where the eye begins to go to where it sees him come to it: from so many metres above it, and
    // along the ground; and metres until it is there.
    private const float Dives = 48;
    private const float Above = 2;
    private const float Slides = 26;
    private const float Comes = 24;

    /// <summary>How he is seen then: he dives at the heart of it from the upper right, the sky behind him.</summary>
    private static readonly Pair InAir = new(new(0.17f, 0.23f), 4, new(-0.22f, -0.12f), 73);

    /// <summary>The same for who slides: from low behind him, before the sky.</summary>
    public static readonly Pair OnGround = new(new(0.2f, -0.1f), 3.9f, new(-0.2f, 0.15f), 66);

    /// <summary>Metres: however near he is, the eye does not look straight down or up.</summary>
    private const float Least = 6;

    /// <summary>
    /// How far to the right of the target he may be steered, for each metre ahead, before the eye turns there: the target is left
    /// of the middle.
    /// </summary>
    private const float Right = 0.32f;

    /// <summary>How much of that it goes in a second, and metres ahead from which it turns no more.</summary>
    private const float AimRate = 8;
    private const float TooNear = 7;

    public PairShot shot;

    /// <summary>How he is seen right before a target whose heart he flies at.</summary>
    public Pair close = InAir;

    /// <summary>The same as <see cref="Right"/> to the left.</summary>
    public float left = 0.13f;

    private readonly EyeFloor _floor = new();
    private TargetHeight? _target;
    private Vector3 _at;
    private float _aside;
    private bool _follows;

    private TargetHeight? Target => _target.OrNone() ?? (_target = Search.First<TargetHeight>());

    protected override void LateStep()
    {
        if (RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } || Target is not { } target)
            return;
        var at = _floor.Middle(body.Position with { Y = Math.Max(body.Position.Y, Afloat) });
        _at = _follows ? Maths.Lerp(_at + body.Velocity * Time.Delta, at, 1 - MathF.Exp(-Calm * Time.Delta)) : at;
        var camera = rig.Cam;
        var eye = Take();
        var near = target.isGiant ? 0 : Maths.Clamp01((From - target.Transform.Position.Z + _at.Z) / (From - To));
        var top = target.Transform.Position + target.metres * Vector3.UnitY - _at;
        var far = Math.Max(top.Z, TooNear);
        // He sees what he is steered to, and the target beside it.
        var aside = Get<ThrownView>()?.aim is { } aim ? (aim.X - _at.X) / Math.Max(aim.Z - _at.Z, TooNear) - top.X / far : 0;
        _aside = Maths.Lerp(_aside, aside - Maths.Clamp(aside, -left, Right), Maths.Clamp01(AimRate * Time.Delta));
        top.X += _aside * far;
        var seen = (shot with { Half = shot.Half * (1 + Farther * near) }).To(top, _floor.High - _at.Y);
        if (target.heart.OrNone() is { Position: var place } && place - _at is var heart && Diving(heart) is > 0 and var behind)
        {
            var shown = close.Of(heart, camera.Aspect, Least);
            seen = seen.Toward(shown.Moved(Math.Max(_floor.High - _at.Y - shown.Eye.Y, 0) * Vector3.UnitY), behind);
        }
        _floor.Follow(_at + seen.Eye);
        _follows = true;
        eye.SetPose(_at + seen.Eye, seen.Rotation);
        camera.Zoom = camera.ZoomTo(seen.View);
    }

    /// <summary>From 0 to 1. From the ground he only looks up to it.</summary>
    /// <param name="heart">Of the target, from him.</param>
    private static float Diving(Vector3 heart)
    {
        var from = Maths.Lerp(Dives, Slides, Maths.Clamp01(1 + heart.Y / Above));
        return Maths.Clamp01((from - heart.Z) / Comes) * Maths.Clamp01(1 - heart.Y / Least);
    }
}
