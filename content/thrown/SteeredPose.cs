namespace GameContent;

/// <summary>
/// Who was thrown is seen to hold himself well, and to lean into his way, as long as he is steered. What he touches things
/// with turns as it likes below that.
/// </summary>
internal sealed class SteeredPose : Component
{
    /// <summary>The share of the way to a pose that he goes in a second.</summary>
    private const float Rate = 9;

    // Degrees for each metre a second to the side, and at most.
    private const float Lean = 4.5f, MostLean = 44;

    /// <summary>Metres a second: who is slower falls as he falls.</summary>
    private const float Slow = 4;

    /// <summary>The one who falls, and what is seen of him, in the order of the bones.</summary>
    public Transform[] falling = [], seen = [];

    /// <summary>What he wears on his head until he loses it; none: nothing.</summary>
    public Transform? hat;

    /// <summary>He moves between them.</summary>
    public Vector3[] pose = [], other = [];

    /// <summary>Degrees from his upright place.</summary>
    public Vector3 tilt;

    /// <summary>He does so as long as he flies, wherever the finger is.</summary>
    public bool always;

    /// <summary>Radians a second from one pose to the other and back.</summary>
    public float beat = 9;

    /// <summary>Metres of his hips above the ground; 0: where he flies.</summary>
    public float height;

    private float _part;

    /// <param name="tilt">See there.</param>
    /// <param name="height">See there.</param>
    public static SteeredPose AddTo(SceneBuilder s, RearWheelDrive plate, (FighterPose One, FighterPose Other) poses, Vector3 tilt, float height = 0)
    {
        var ragdoll = plate.ragdollController!.ragdollObject!;
        // Beside the two bodies, whose limbs are partners.
        var looks = s.Object("Seen", plate.Object);
        var held = looks.Add<SteeredPose>();
        (held.pose, held.other, held.tilt, held.height) = (poses.One.Limbs, poses.Other.Limbs, tilt, height);
        held.falling = new Transform[DriverBody.Limbs.Length];
        foreach (var body in ragdoll.AllBelow<Body>(inactive: true))
            if (DriverBody.IndexOf(body) is >= 0 and var limb)
                held.falling[limb] = body.Transform;
        held.seen = DriverBody.Bones(s, looks);
        ragdoll.Below<SkinnedMeshRenderer>(inactive: true)!.Joints = held.seen;
        held.hat = ragdoll.Get<RagdollElement>()?.detachElements[0]?.Below<MeshRenderer>(inactive: true)?.Transform;
        return held;
    }

    protected override void LateStep()
    {
        var isSteered = always
            ? GameManager.inGameplay && !GameManager.win && RagdollController.Ins is { physicRagdollEnabled: true, ragdollMainRigid: { Velocity.Z: > Slow } }
                && NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: true }
            : PlayerInput.PointerHeld && Swerve.IsNow;
        _part = Maths.Lerp(_part, isSteered ? 1 : 0, Maths.Clamp01(Rate * Time.Delta));
        var turned = (1 + (float)Math.Sin(beat * Time.Now)) / 2;
        for (var i = 1; i < seen.Length; i++)
        {
            var held = Maths.Lerp(Maths.FromEuler(pose[i]), Maths.FromEuler(other[i]), turned);
            seen[i].LocalPosition = Maths.Lerp(falling[i].LocalPosition, DriverBody.Limbs[i].Joint, _part);
            seen[i].LocalRotation = Maths.Lerp(falling[i].LocalRotation, held, _part);
        }
        var hips = falling[DriverBody.Hips];
        var aside = RagdollController.Ins?.ragdollMainRigid is { } body ? Maths.Clamp(body.Velocity.X * Lean, -MostLean, MostLean) : 0;
        var turn = Maths.FromEuler(0, aside, -aside) * Maths.FromEuler(tilt);
        var at = height > 0 ? hips.Position with { Y = Math.Max(hips.Position.Y, height) } : hips.Position;
        seen[DriverBody.Hips].SetPose(Maths.Lerp(hips.Position, at, _part), Maths.Lerp(hips.Rotation, turn, _part));
        WearHat();
    }

    private void WearHat()
    {
        if (hat.OrNone() is not { } look)
            return;
        var head = seen[DriverBody.Head];
        if (look.Parent!.Parent == falling[DriverBody.Head])
            look.SetPose(head.Position + Vector3.Transform(LooseHat.Place, head.Rotation), head.Rotation);
        else
            (look.LocalPosition, look.LocalRotation, hat) = (default, Quaternion.Identity, null);
    }
}
