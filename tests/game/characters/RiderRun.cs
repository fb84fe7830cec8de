using Game.Tests.Vehicles;

namespace Game.Tests.Characters;

/// <summary>A vehicle with a rider of two limbs. An effect hangs among the limbs and must not be mistaken for a limb.</summary>
internal sealed class RiderRun : IDisposable
{
    private readonly VehicleRun _run;

    public RiderRun(MultiProjectTypeEnum edition = MultiProjectTypeEnum.Morvalt, Action<SceneBuilder, RagdollController>? build = null)
    {
        RagdollController? made = null;
        _run = new VehicleRun(edition, (s, vehicle) =>
        {
            made = Build(s, vehicle);
            build?.Invoke(s, made);
        });
        Rider = made!;
        _run.Start();
    }

    public RagdollController Rider { get; }

    public RearWheelDrive Vehicle => _run.Vehicle;

    public VehicleRun Run => _run;

    public Body Hips => Rider.ragdollMainRigid!;

    public void Dispose() => _run.Dispose();

    private static RagdollController Build(SceneBuilder s, RearWheelDrive vehicle)
    {
        var root = s.Object("Rider", vehicle.Object, new(0, 0.8f, 0));
        root.Layer = RearWheelDrive.Ragdoll0LayerValue;
        root.Add<Body>().Kinematic = true;
        root.Add<BoxCollider>().Size = new(0.5f);
        var rider = root.Add<RagdollController>();
        var animated = AddLimbs(s, root, "Animated");
        // Only the animated body has the effect. The limbs of the animated body and the ragdoll must still be matched correctly.
        s.Object("Spark CFXM", animated.Child(0).Object).Transform.SetAsFirstSibling();
        rider.anim = animated.Object.Add<ClipPlayer>();
        var ragdoll = AddLimbs(s, root, "Ragdoll");
        Body? above = null;
        foreach (var limb in ragdoll.AllBelow<Transform>())
        {
            if (limb == ragdoll)
                continue;
            limb.Object.Add<BoxCollider>().Size = new(0.3f, 0.4f, 0.3f);
            var body = limb.Object.Add<Body>();
            if (above is not null)
            {
                var joint = limb.Object.Add<CharacterJoint>();
                joint.ConnectedBody = above;
                joint.Anchor = new(0, -0.25f, 0);
            }
            above ??= body;
        }
        rider.ragdollObject = ragdoll.Object;
        rider.ragdollMainRigid = above;
        rider.rearWheelDrive = vehicle;
        rider.vehicleRigid = vehicle.Get<Body>();
        vehicle.ragdollController = rider;
        return rider;
    }

    private static Transform AddLimbs(SceneBuilder s, SceneObject parent, string name)
    {
        var root = s.Object(name, parent);
        var hips = s.Object("Hips", root, new(0, 0.3f, 0));
        s.Object("Head", hips, new(0, 0.5f, 0));
        foreach (var item in root.AllBelow<Transform>())
            item.Object.Layer = parent.Layer;
        return root.Transform;
    }
}
