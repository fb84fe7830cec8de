namespace GameContent;

/// <summary>
/// Who has hit his target comes out of it toward the eye, with its face and its pieces behind him, and lands on a stage
/// before people who cheer. The picture changes at the hit: nobody sees that the target turns around for it.
/// </summary>
internal sealed class Triumph : Component
{
    private static readonly Shot AtHit = new(new(2.2f, -0.9f, 2.8f), new(0, 0.5f, 0), 76, 8);
    private static readonly Shot InAir = new(new(1.8f, -1.2f, 3.3f), new(0, 0.6f, 0), 72, -4);
    private static readonly Shot OnStage = new(new(0.8f, -0.3f, 3.7f), new(0, 0.4f, 0), 58);

    // Real seconds: the hit is seen in slow motion.
    private const float Flight = 1.2f;
    private const float Descent = 0.5f;

    /// <summary>From the target's middle to where he comes out: the eye has both in one line.</summary>
    private static readonly Vector3 Out = new(9.5f, 0.5f, 13);

    /// <summary>How far he flies on toward the eye then.</summary>
    private static readonly Vector3 Way = new(2, 1, 5);

    /// <summary>From the middle of his body to his feet.</summary>
    private const float Feet = 0.95f;

    /// <summary>Metres from the target's front to its middle.</summary>
    private const float Heart = 4.6f;

    // Of its pieces, which have already flown apart a little when he is seen: a share of their way from its middle, and metres a real second.
    private const float Apart = 1.15f;
    private const float Pace = 7;

    public const string Clip = "Triumph";

    public CameraMove rig = null!;

    private readonly PageFraming _page = new();
    private SceneObject? _hero;
    private Transform _body = null!;
    private Vector3 _from, _stage;
    private float _time;
    private float _pace = 1;

    private bool HasLanded => _time >= Flight + Descent;

    // Stands after all else that moves the camera, so it has the last word.
    protected override void LateStep()
    {
        if (!GameManager.win)
            return;
        if (_hero == null && !Begin())
            return;
        var had = HasLanded;
        _time += Time.RealDelta;
        if (HasLanded && !had)
            Land();
        KeepPace();
        var at = _time < Flight
            ? _from + Way * Even(_time / Flight)
            : Fall(Math.Min((_time - Flight) / Descent, 1));
        _body.Position = at;
        _page.Follow();
        var shot = AtHit.Toward(InAir, _time / Flight).Toward(_page.Of(OnStage, height: -0.1f, reach: 1.55f), Maths.Clamp01((_time - Flight) / Descent));
        var (camera, eye) = (rig.Cam, rig.Cam.Transform);
        (eye.Position, eye.Rotation) = (at + shot.Eye, shot.Rotation);
        camera.Zoom = MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) / MathF.Tan(shot.View / 2 * Maths.ToRadians);
        _hero!.Transform.SetPose(at - Feet * Vector3.UnitY, Maths.FromEuler(0, HasLanded ? MathF.Atan2(shot.Eye.X, shot.Eye.Z) * Maths.ToDegrees : 0, 0));
    }

    private static float Even(float part) => 1 - (1 - part) * (1 - part);

    private Vector3 Fall(float part)
    {
        var top = _from + Way;
        return new Vector3(Maths.Lerp(top.X, _stage.X, part), Maths.Lerp(top.Y, _stage.Y, part * part), Maths.Lerp(top.Z, _stage.Z, part));
    }

    private bool Begin()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { ragdollController: { } thrown, happyEndingObject: { } hero }
            || SceneTarget.Ins is not { shatterParent: { } pieces } target || Search.First<WinnersStage>() is not { } stage)
            return false;
        var size = target.Transform.Scale.Y;
        var middle = Bullseye.MiddleOf(target) + new Vector3(0, 0, Heart * size);
        Turn(pieces, middle);
        if (Array.Find(target.Transform.Children, static part => part.Object.Name == Landmark.InsideName) is { } inside)
        {
            inside.Position = middle + Out * (size / 2);
            inside.Get<ParticleSystem>()?.Play();
        }
        stage.party.SetActive(true);
        _stage = stage.Transform.Position + new Vector3(0, WinnersStage.Height + Feet, 0);
        _from = middle + Out * size;
        thrown.EnablePhysicRagdoll();
        thrown.ragdollObject.OrNone()?.SetActive(false);
        // All else that looks for him finds him where he is seen.
        _body = thrown.ragdollMainRigid!.Transform;
        _hero = hero;
        hero.SetActive(true);
        hero.Get<ClipPlayer>()?.Play(Clip);
        return true;
    }

    /// <summary>Its face looks at the eye now.</summary>
    private static void Turn(Transform pieces, Vector3 middle)
    {
        pieces.Get<ClearView>()?.Enabled = false;
        var around = Maths.FromEuler(0, 180 + MathF.Atan2(Out.X, Out.Z) * Maths.ToDegrees, 0);
        foreach (var piece in pieces.Children)
        {
            piece.Get<Renderer>()?.Enabled = true;
            var way = Vector3.Transform(piece.Position - middle, around);
            piece.SetPose(middle + way * Apart, around * piece.Rotation);
            piece.Get<Body>()?.Velocity = Maths.Normalise(way) * Pace;
        }
    }

    /// <summary>He flies on while time nearly stands still, and so do they.</summary>
    private void KeepPace()
    {
        var pace = 1 / Math.Max(Time.Scale, 0.1f);
        if (pace == _pace || SceneTarget.Ins?.shatterParent.OrNone() is not { } pieces)
            return;
        foreach (var piece in pieces.Children)
            if (piece.Get<Body>() is { } body)
                body.Velocity *= pace / _pace;
        _pace = pace;
    }

    private void Land()
    {
        // They would come down between him and the eye.
        SceneTarget.Ins?.shatterParent.OrNone()?.Object.SetActive(false);
        _hero.OrNone()?.Get<ClipPlayer>()?.CrossFade("Anim", 0.15f);
    }
}
