namespace GameContent;

/// <summary>The target of a mission: a disc that hangs from balloons. Hitting it wins the mission.</summary>
internal sealed class MissionTarget : Component
{
    /// <summary>
    /// Distance behind the target at which the run ends, in metres. The run doesn't end earlier, so that the player has time to read by how
    /// much the vehicle missed.
    /// </summary>
    private const float RunEndDistance = 70;

    /// <summary>The target counts as missed once the vehicle is this far behind it, in metres.</summary>
    private const float MissedDistance = 4;

    public Rising balloons = null!;
    public Collider missed = null!;

    /// <summary>Adds a target. The middle of its disc is at the parent's origin.</summary>
    public static void Build(SceneBuilder s, SceneObject parent)
    {
        var target = s.Object("Target", parent, new Vector3(0, -Bullseye.Middle, 0));
        target.AddZone(new Vector3(0, Bullseye.Middle, 0), new Vector3(Bullseye.Size, Bullseye.Size, 1));
        var pieces = Bullseye.AddTiles(s, target);
        foreach (var piece in pieces.Transform.Children)
        {
            piece.Get<Body>()!.Kinematic = true;
            piece.Get<MeshCollider>()!.IsTrigger = true;
        }
        target.Add<LiveOpsTarget>().shatterParent = pieces.Transform;
        var mission = target.Add<MissionTarget>();
        mission.balloons = Bullseye.AddBalloons(s, target);
        mission.missed = AddMissed(s, target);
        var near = s.Object("SlowMotion", target, new Vector3(0, Bullseye.Middle, -5)).AddZone(new Vector3(22, 22, 12));
        near.Object.Add<LiveOpsSlowMotionTrigger>();
    }

    private static Collider AddMissed(SceneBuilder s, SceneObject target)
    {
        var missed = s.Object("Missed", target, new Vector3(0, 0, RunEndDistance)).AddZone(new Vector3(600, 600, 6));
        missed.Object.Add<TriggerReset>();
        return missed;
    }

    /// <summary>Replaces the edition's usual hint, which mentions things that are not in this scene.</summary>
    protected override void OnFirstFrame() => Search.First<SteeringHint>(inactive: true)?.Tell("move_to_steer");

    protected override void FrameStep()
    {
        var at = RagdollController.Ins is { ragdollEnabled: true } flier ? flier.position : RearWheelDrive.WorldPos;
        var isPast = at.Z > Transform.Position.Z + MissedDistance;
        // A vehicle has fallen short if it is lower than the target and also lower than the island from which it started. The island is at
        // height 0.
        var hasFallen = at.Y < Math.Min(Transform.Position.Y, 0);
        if (!missed.Enabled || !GameManager.inGameplay || !isPast && !hasFallen)
            return;
        var miss = Bullseye.MissOf(Transform, at);
        Search.First<TargetTitle>()?.Say(MissReason.KeyOf(miss), MissReason.MetresOf(miss));
        Enabled = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.Above<RagdollController>() is { } flier)
            Get<LiveOpsTarget>()!.HitTarget(flier.Get<Body>());
        else if (other.Above<RearWheelDrive>() is not { } vehicle || vehicle.IsAbandoned())
            return;
        balloons.Enabled = true;
        missed.Enabled = false;
    }
}
