namespace GameContent;

/// <summary>Puts a fighter into the ring, with his animated body, his ragdoll and his moves.</summary>
internal static class Fighters
{
    private const float HitStarSize = 1.9f;

    private const string HitPointName = RagdollController.EffectMark + " mark";

    /// <param name="opponent">
    /// Settings of the opponent, whose hits are slow enough to see them coming. Null for the player's fighter, who hits fast.
    /// </param>
    public static FighterController Put(SceneBuilder s, string name, FighterLook look, Vector3 at, Opponent? opponent = null)
    {
        var root = s.Object(name, at: at, euler: new Vector3(0, at.Z > 0 ? 180 : 0, 0));
        root.Layer = RearWheelDrive.CarLayerValue;
        // Add a physics body, so that the fighter can touch the ropes.
        root.Add<Body>().Kinematic = true;
        var reach = root.Add<SphereCollider>();
        reach.Center = new Vector3(0, 0.9f, 0);
        reach.Radius = 0.42f;
        reach.IsTrigger = true;

        var figure = s.Object("Figure", root);
        var animated = s.Object("Animated", figure);
        var bones = DriverBody.Build(s, animated, FighterArt.Mesh(look));
        DriverPose.Take(bones, FightStance.Guard.Limbs);
        bones[DriverBody.Hips].LocalPosition = FightStance.Guard.HipsPlace;
        var ragdoll = s.Object("Ragdoll", figure);
        ragdoll.Layer = DriverSeat.CharacterLayer;
        var fallen = DriverBody.Build(s, ragdoll, FighterArt.Mesh(look));
        var bodies = DriverBody.AddBodies(fallen);
        ragdoll.SetActive(false);

        var fighter = root.Add<FighterController>();
        fighter.anim = animated.Add<ClipPlayer>();
        fighter.ragdollObject = ragdoll;
        fighter.ragdollMainRigid = bodies[DriverBody.Hips];
        fighter.skinnedMesh = animated.Below<SkinnedMeshRenderer>();
        // Set the distances at which fighters hit each other. They are short, because these fighters are small.
        fighter.optimalDistanceMin = 1.02f;
        fighter.optimalDistanceMax = 1.22f;
        fighter.distanceRange = 1.5f;
        fighter.hitShakeSeparationPositionY = 1.15f;
        AddMoves(s, fighter, bones, opponent);
        AddEffects(s, fighter);
        fighter.fighterHealthController = root.Add<FighterLifeController>();
        if (opponent is not null)
            DizzyStars.AddTo(s, root, () => GameManager.win ? fallen[DriverBody.Head] : null);
        return fighter;
    }

    private static void AddMoves(SceneBuilder s, FighterController fighter, Transform[] bones, Opponent? opponent)
    {
        fighter.hitAnimInfo = Array.ConvertAll(opponent?.Moves ?? FightMove.Punches, Strike);
        fighter.hit2AnimInfo = Array.ConvertAll(FightMove.Kicks, Strike);
        fighter.dodgeAnimInfo = Array.ConvertAll(FighterClips.Dodges, Plain);
        fighter.damageAnimInfo = Array.ConvertAll(FighterClips.Damages, Plain);
        fighter.idleAnimInfo = Plain(FighterClips.Idle);
        fighter.idleWalkAnimInfo = Plain(FighterClips.Walk);
        fighter.winAnimInfo = Plain(FighterClips.Win);
        fighter.specialHitAnimInfo = Plain(FighterClips.Special);
        fighter.blockEnableAnimInfo = Plain(FighterClips.BlockOn);
        fighter.blockDisableAnimInfo = Plain(FighterClips.BlockOff);
        fighter.hitShake1AnimClip = FighterClips.Flinch(isHigh: false);
        fighter.hitShake2AnimClip = FighterClips.Flinch(isHigh: true);

        FighterController.AnimationInfo Strike(FightMove move) => new()
        {
            animClip = opponent is not null ? FighterClips.SlowHit(move, opponent.WindUp) : FighterClips.QuickHit(move),
            actionDelay = opponent?.WindUp ?? move.HitTime,
            actionPosition = HitPointOf(bones[move.Limb]),
            sfxClip = GameSounds.Clip(move.Sound),
            isAHit = true,
        };

        // The point on the fist or sole where a hit lands. Its name marks it as an effect, so that it isn't taken for a limb when the limbs
        // are matched with those of the ragdoll.
        Transform HitPointOf(Transform limb) =>
            (limb.ChildCount > 0 ? limb.Child(0).Object : s.Object(HitPointName, limb.Object, new Vector3(0, -0.1f, 0.08f))).Transform;
    }

    private static FighterController.AnimationInfo Plain(AnimationClip clip) => new() { animClip = clip };

    private static void AddEffects(SceneBuilder s, FighterController fighter)
    {
        var sparks = s.Object("Sparks");
        fighter.particlesContainer = [Spark(Palette.Yellow), Spark(Palette.ConeOrange), Spark(Palette.White)];
        fighter.blockParticleTrans = Spark(Palette.Cyan).Transform;
        fighter.blockClips = [GameSounds.Clip(ClipType.ragdollHit4), GameSounds.Clip(ClipType.ragdollHit6)];

        SceneObject Spark(Color color)
        {
            var spark = s.Object("Spark", sparks);
            // Keep the spray of sweat short, so that it can play again at the next hit.
            WaterLooks.Sweat(spark).Duration = 0.1f;
            var star = s.Object("Star", spark);
            EffectLooks.Impact(star, color, HitStarSize);
            star.Add<StarBehindFighters>();
            return spark;
        }
    }
}
