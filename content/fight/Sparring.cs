/*
 * Builds a scene with the ring, a sun, a camera and two fighters who have each other as target.
 * Build calls Put once for each fighter, which creates the body and fills in the same clips and
 * distances for both. Build then links the two and gives only the left one to the keys.
 */
namespace GameContent;

/// <summary>A test scene with two fighters without health or rules, to look at their moves. Keys control the left one.</summary>
internal static class Sparring
{
    public const string Name = "Sparring";

    public static void Build(SceneBuilder s)
    {
        s.Scene.Lighting.Sky = Daylight.Noon.Sky;
        s.Object("Sun").Add<Light>().BecomeSun();
        s.Put("Stage", RingArt.Stage, Paints.Matte);
        s.Put("Fence", RingArt.Fence, Paints.Matte);
        // Stands 1 metre outside the canvas on the side without ropes and looks toward -x, so that
        // no rope hides the fighters.
        var camera = s.Object("Camera", at: new Vector3(4.6f, 1.5f, 0), euler: new Vector3(7, -90, 0)).Add<Camera>();
        camera.Object.Tag = Camera.MainTag;
        camera.FieldOfView = 55;
        var left = Put(s, FighterLook.Hero, -1.1f);
        var right = Put(s, FighterLook.Masked, 1.1f);
        // Each needs the other as target, so both must exist first.
        left.targetOpponent = right;
        right.targetOpponent = left;
        left.controlsByKeys = left.movingByKeys = true;
    }

    private static OpponentController Put(SceneBuilder s, FighterLook look, float z)
    {
        var root = s.Object(look.Name, at: new Vector3(0, 0, z));
        var bones = DriverBody.Build(s, root, FighterArt.Mesh(look));
        var fighter = root.Add<OpponentController>();
        fighter.anim = root.Add<ClipPlayer>();
        fighter.audioSource = root.Add<AudioSource>();
        // Finds the renderer that DriverBody.Build has put below the new root, so it must come
        // after that call.
        fighter.skinnedMesh = root.Below<SkinnedMeshRenderer>();
        fighter.autoPlay = true;
        // The fighters start 2.2 apart, farther than all three distances.
        fighter.optimalDistanceMin = 1.02f;
        fighter.optimalDistanceMax = 1.22f;
        fighter.distanceRange = 1.5f;
        // Punches come first, then kicks, so a move's index depends on both lists.
        fighter.hitAnimInfo = Array.ConvertAll([.. FightMove.Punches, .. FightMove.Kicks], Strike);
        fighter.dodgeAnimInfo = [.. FighterClips.Dodges.Select(Plain), Plain(FighterClips.BlockOn)];
        fighter.damageAnimInfo = Array.ConvertAll(FighterClips.Damages, Plain);
        fighter.specialHitAnimInfo = Plain(FighterClips.Special);
        fighter.idleAnimInfo = Plain(FighterClips.Idle);
        fighter.idleWalkAnimInfo = Plain(FighterClips.Walk);
        return fighter;

        // Makes a new spark for each move, as a child of the striking limb, so that it moves along
        // with it.
        OpponentController.AnimationInfo Strike(FightMove move) => new()
        {
            animClip = FighterClips.QuickHit(move),
            sfxClip = GameSounds.Clip(move.Sound),
            actionDelay = move.HitTime,
            particle = EffectLooks.Impact(s.Object("Spark", bones[move.Limb].Object, new Vector3(0, -0.1f, 0.08f)), Palette.Yellow),
        };

        static OpponentController.AnimationInfo Plain(AnimationClip clip) => new() { animClip = clip };
    }
}
