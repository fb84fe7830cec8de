/*
 * Builds standing people whom a vehicle can knock over, in two variants that differ in the
 * controller on their root object. Both public methods first let Stand create the figure with its
 * suit, bones, bodies and idle clips. They then add a kinematic body and a trigger box to it and
 * hand these parts to the controller. The kind number must not be negative, because its remainder
 * serves as an array index.
 */
namespace GameContent;

/// <summary>Members of the film crew, who stand around until the vehicle runs into them.</summary>
internal static class Extra
{
    private static readonly Suit[] Suits =
    [
        new("grip", Palette.SteelBlue, Palette.Yellow, Palette.White, Palette.SteelBlue),
        new("gaffer", Palette.Green, Palette.Dark, Palette.Yellow, Palette.Dark),
        new("runner", Palette.Pink, Palette.White, Palette.Cyan, Palette.White),
    ];

    private static readonly BodyPose Standing = new()
    {
        LeftArm = new(-8, 0, -10),
        LeftForeArm = new(-18, 0, 0),
        RightArm = new(-8, 0, -10),
        RightForeArm = new(-18, 0, 0),
        LeftLeg = new(0, 0, -7),
        RightLeg = new(0, 0, -7),
    };

    /// <summary>
    /// Static fields are initialised from top to bottom, so this pose must stay below Standing, and
    /// the poses derived from it below this one. Otherwise they would copy a pose that isn't set
    /// yet.
    /// </summary>
    private static readonly BodyPose Waving = Standing with
    {
        Head = new(-8, 0, 8),
        RightArm = new(-160, 0, -24),
        RightForeArm = new(-20, 0, 22),
    };

    /// <summary>
    /// Tilts the head and the right forearm the other way. The forearm's Z angle goes from 22 to
    /// -26, so alternating with Waving swings the hand while the upper arm stays raised.
    /// </summary>
    private static readonly BodyPose WavingBack = Waving with { Head = new(-8, 0, -6), RightForeArm = new(-20, 0, -26) };

    /// <summary>Pose of a person who crosses both arms above the head to say "not here".</summary>
    private static readonly BodyPose Stopping = Standing with
    {
        LeftArm = new(-160, 0, 20),
        RightArm = new(-160, 0, 20),
        LeftForeArm = new(-10, 0, 24),
        RightForeArm = new(-10, 0, 24),
    };

    /// <summary>
    /// Opens the arms outward and straightens the elbows, since default sets the forearm angles to
    /// zero. Alternating with Stopping crosses and uncrosses the arms.
    /// </summary>
    private static readonly BodyPose StoppingWide = Stopping with
    {
        LeftArm = new(-150, 0, -30),
        RightArm = new(-150, 0, -30),
        LeftForeArm = default,
        RightForeArm = default,
    };

    /// <summary>
    /// The order matters: Stand registers the waving clip under the first name and the stopping
    /// clip under the second, and Put picks one by index.
    /// </summary>
    private static readonly string[] Idles = ["wave", "stop"];

    /// <summary>Adds a person who only appears when the vehicle is near and cries out when hit.</summary>
    public static RagdollObstacle Put(SceneBuilder s, SceneObject parent, Vector3 at, float turn, int kind)
    {
        var (root, figure, clips) = Stand(s, parent, at, turn, kind);
        var body = root.Add<Body>();
        // A kinematic body ignores gravity and forces, so the person keeps their place.
        body.Kinematic = true;
        var extra = root.Add<RagdollObstacle>();
        extra.ragdollContainer = figure;
        extra.rigid = body;
        extra.trigger = AddTrigger(s.Object("Trigger", root));
        extra.anim = clips;
        extra.animationsName = Idles;
        // Suits repeat after three kinds and gestures after two. Kind 3, for example, wears the
        // first suit (3 % 3 = 0) but plays "stop" (3 % 2 = 1), so a combination only recurs after
        // six kinds.
        extra.forceAnimId = kind % Idles.Length;
        extra.shiftAnimationRandomly = true;
        extra.renderDistance2 = 220;
        extra.useTriggerSounds = [ClipType.ragdollHitUgh, ClipType.slap];
        return extra;
    }

    /// <summary>Adds a person who is only visible near the vehicle, both before and after being hit.</summary>
    public static RagdollAnimatedController PutFar(SceneBuilder s, SceneObject parent, Vector3 at, float turn, int kind)
    {
        // Here the kind only selects the suit. No gesture is forced, unlike in Put.
        var (root, figure, clips) = Stand(s, parent, at, turn, kind);
        var body = root.Add<Body>();
        body.Kinematic = true;
        var extra = root.Add<RagdollAnimatedController>();
        extra.ragdollContainer = figure;
        extra.rigidBody = body;
        extra.triggerCollider = AddTrigger(root);
        // Search from the figure and not from the root, which has a kinematic body of its own.
        // This relies on Stand having added the bodies of the bones.
        extra.ragdollPelvisRigid = figure.Below<Body>();
        extra.animationComponent = clips;
        extra.animationsName = Idles;
        extra.visibilityDistance = 220;
        return extra;
    }

    private static BoxCollider AddTrigger(SceneObject owner)
    {
        // The centre lies at half the height, so the box reaches from the ground to 1.8 m.
        var box = owner.AddZone(new Vector3(0, 0.9f, 0), new Vector3(1.6f, 1.8f, 2.4f));
        return box;
    }

    private static (SceneObject Root, SceneObject Figure, ClipPlayer Clips) Stand(
        SceneBuilder s,
        SceneObject parent,
        Vector3 at,
        float turn,
        int kind
    )
    {
        var root = s.Object("Extra", parent, at, new Vector3(0, turn, 0));
        var figure = s.Object("Figure", root);
        var bones = DriverBody.Build(s, figure, Suits[kind % Suits.Length]);
        DriverBody.AddBodies(bones);
        // Attach the mesh to the hips, so that it moves along when the person falls. ClearView decides by the mesh's position whether the
        // person is visible.
        figure.Below<SkinnedMeshRenderer>()!.Transform.SetParent(bones[DriverBody.Hips]);
        var clips = figure.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        // Both clips begin and end with Standing, so the figure doesn't jump when a gesture starts
        // or when one follows another.
        clips.AddClip(
            PoseClips.Make(
                "extra wave",
                ClipWrap.Once,
                (0, Standing),
                (0.3f, Waving),
                (0.5f, WavingBack),
                (0.7f, Waving),
                (0.9f, WavingBack),
                (1.2f, Standing)
            ),
            Idles[0]
        );
        clips.AddClip(
            PoseClips.Make(
                "extra stop",
                ClipWrap.Once,
                (0, Standing),
                (0.25f, Stopping),
                (0.5f, StoppingWide),
                (0.75f, Stopping),
                (1, StoppingWide),
                (1.3f, Standing)
            ),
            Idles[1]
        );
        return (root, figure, clips);
    }
}
