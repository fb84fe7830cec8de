namespace GameContent;

/// <summary>
/// A high place from which a character is thrown at a target. The target stands farther away in each level, and the strongest
/// throw of a level just reaches it.
/// </summary>
internal abstract class ThrowPlace(string name)
{
    /// <summary>
    /// After the last level, a new round begins at the first level. The targets stand farther away in each round, up to the round with this
    /// number. Later rounds repeat its distances.
    /// </summary>
    public const int Rounds = 4;

    /// <summary>
    /// In the first round, <see cref="Levels"/> lists the distances to the targets. In later rounds, each level adds this fraction of the
    /// last listed distance.
    /// </summary>
    private const float ExtraDistancePerLevel = 0.04f;

    /// <summary>With each level, throws without upgrades lose this fraction of their speed. Players have some upgrades by then.</summary>
    private const float WeakeningPerLevel = 0.1f;

    /// <summary>Number of levels over which throws without upgrades get weaker.</summary>
    private const int LastWeakerLevel = 4;

    /// <summary>Distance between two targets of the same level, in metres.</summary>
    private const float TargetSpacing = 3;

    /// <summary>
    /// Factors for the speed of the weakest throw, one for each launch angle: normal, flat and high. Without them, flat throws
    /// would fly farther than the others and high ones less far.
    /// </summary>
    private static readonly float[] WeakestFactors = [1, 0.93f, 1.1f];

    /// <summary>
    /// Factors for the speed of the strongest throw, one for each launch angle. Long flights get more speed, because they lose more
    /// to drag.
    /// </summary>
    protected virtual float[] DragFactors => [1, 1, 1.06f];

    public string Name => name;

    /// <summary>Number of the current level. It keeps rising when the player goes through all levels again.</summary>
    protected static int LevelVersion => LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0;

    /// <summary>
    /// For each level, the distance of its target in metres, and the daylight. Each target is farther away than the one before. When the
    /// player goes through all levels again, the targets are even farther away.
    /// </summary>
    public abstract (float Distance, Daylight Light)[] Levels { get; }

    /// <summary>Number of targets in each level. Only one of them is there at a time.</summary>
    public virtual int TargetCount => 1;

    /// <summary>Height of the ground where the character stands, in metres.</summary>
    public virtual float StartHeight => 24;

    /// <summary>Height above the ground at which the strongest throw reaches the target, in metres.</summary>
    protected virtual float AimHeight => 6;

    /// <summary>
    /// Launch angles of the throws, as metres gained in height for each metre of distance. The player chooses a normal, a flat or a
    /// high throw by a button before the run.
    /// </summary>
    protected virtual float[] Slopes => [0.2f, 0.02f, 0.5f];

    /// <summary>Speed of a throw without upgrades on the first level, as a fraction of the strongest throw's speed.</summary>
    protected virtual float WeakestShare => 0.6f;

    /// <summary>
    /// How many more upgrades each level needs than the previous one. Keep this value low in places where players can gain little by skill.
    /// </summary>
    protected virtual float UpgradesPerLevel => 7;

    /// <summary>
    /// The average upgrade level with which a throw reaches the first target on its own, without any skill of the player.
    /// </summary>
    protected virtual int UpgradesForFirstLevel => 2;

    /// <summary>Additional upward speed of the weakest throw, in metres per second.</summary>
    protected virtual float WeakestLift => 0;

    /// <summary>Sideways speed of every throw, in metres per second. Positive to the right.</summary>
    protected virtual float SideSpeed => 0;

    /// <summary>
    /// Height of the object that the character stands on before the throw, in metres. It keeps his feet off the ground when he is thrown.
    /// </summary>
    protected virtual float PedestalHeight => ThrowStands.Height;

    /// <summary>The object that the character stands on. It makes him easy to find on the screen.</summary>
    protected virtual Mesh Stand => ThrowStands.Drum;

    /// <summary>
    /// True if the stand sinks out of the frame after the throw. Otherwise it could hide the course from the camera behind it.
    /// </summary>
    protected virtual bool StandDrops => false;

    /// <summary>How fast the stand sinks after the throw: the value of <see cref="DroppingStand.dropRate"/>.</summary>
    protected virtual float StandDropRate => 0.17f;

    /// <summary>How far the character runs before he throws or kicks, in metres.</summary>
    protected virtual float RunUpLength => 0;

    /// <summary>Height at which the flight begins, in metres above the feet.</summary>
    protected virtual float HipHeight => 1;

    /// <summary>Distance beyond which targets are built larger, in metres.</summary>
    protected virtual float NormalSizeDistance => 80;

    /// <summary>Key of the text shown when the target is hit. Empty for the usual text.</summary>
    protected virtual string HitText => "";

    /// <summary>Height of the solid ground, in metres.</summary>
    protected virtual float GroundHeight => 0;

    public float DistanceOf(int levelVersion) =>
        Levels[Math.Min(levelVersion, Levels.Length - 1)].Distance * (
            1 + ExtraDistancePerLevel * Math.Max(levelVersion - Levels.Length + 1, 0)
        );

    protected abstract PlacePicture Islet { get; }

    /// <summary>The level's picture for the list of levels.</summary>
    public Sprite Picture(int level) => Islet.Of(Name, level);

    /// <summary>A large picture of the first level, with the character or ball that is thrown in that level.</summary>
    public Sprite Poster(Mesh flier, float size) => Islet.Large(Name, flier, size);

    /// <summary>Builds the scenery, without the target and without the object that throws the character.</summary>
    protected abstract void AddScenery(SceneBuilder s, SceneObject scenery, float distance);

    /// <param name="goal">An object on the ground where the target stands.</param>
    /// <param name="size">Scale of the target. Targets farther away are larger.</param>
    protected abstract void AddTarget(SceneBuilder s, SceneObject goal, float size);

    /// <param name="back">Position of the waiting character's back, where he will be hit.</param>
    protected abstract void AddOpening(SceneBuilder s, Vector3 back);

    public void Build(SceneBuilder s)
    {
        var levelVersion = LevelVersion;
        var distance = DistanceOf(levelVersion);
        Course.AddWorldEnd(s);
        AddScenery(s, s.Object("Scenery"), distance);
        s.Object("Ground", at: new Vector3(0, GroundHeight - 2, 150)).Add<BoxCollider>().Size = new Vector3(600, 4, 700);
        s.Object("Start", at: new Vector3(0, StartHeight + PedestalHeight, 0)).Add<StartingPlayerLocation>();
        if (PedestalHeight > 0 && s.Put("Pedestal", Stand, Paints.Matte, null, new Vector3(0, StartHeight, 0)) is var stand && StandDrops)
            stand.Add<DroppingStand>().dropRate = StandDropRate;
        AddOpening(s, new Vector3(0, StartHeight + PedestalHeight + 1.05f, -0.3f));
        if (TargetCount == 1)
            AddGoal(s, null, levelVersion, 0);
        else
            AddGoals(s, levelVersion);
        // A flag that marks where a run has ended. It waits out of sight until then.
        s.Put("FlagMarker", Things.Flag(0), Paints.Matte, null, new Vector3(0, -20, 0)).Add<FlagMarker>();
    }

    /// <summary>Adds the targets of a level that has several. Each comes with the speed that a throw needs to reach it.</summary>
    private void AddGoals(SceneBuilder s, int levelVersion)
    {
        var variants = s.Object("Variants");
        for (var i = 0; i < TargetCount; i++)
        {
            var variant = s.Object("Variant", variants);
            variant.SetActive(false);
            variant.Add<ProgressBarLength>().metres = DistanceOf(levelVersion) + i * TargetSpacing;
            AddGoal(s, variant, levelVersion, i);
        }
        variants.Add<LevelVariants>().variantParent = variants.Transform;
    }

    private void AddGoal(SceneBuilder s, SceneObject? parent, int levelVersion, int target)
    {
        var distance = DistanceOf(levelVersion) + target * TargetSpacing;
        var size = SizeAt(distance - RunUpLength);
        var goal = s.Object("Goal", parent, new Vector3(0, 0, distance));
        AddTarget(s, goal, size);
        var hit = goal.Below<SceneTarget>(inactive: true)!;
        AddPrize(hit, distance);
        if (HitText.Length > 0)
            hit.OnHitEvent.Bind(goal, static (_, shout) => Search.First<TargetTitle>()?.Say(shout), HitText);
        var throws = s.Object("Upgrades", parent).Add<LevelUpgrades>();
        throws.maxUpgradeLvl = FullStrengthAt(levelVersion) + 2 * target;
        throws.curve = Curve.Line(0, 0, 1, 1);
        throws.ragdollHitEndDelay = true;
        var weakest = WeakestAt(levelVersion);
        throws.Object.Add<ThrowArc>().throws = [.. Slopes.Select((slope, i) =>
        {
            var strongest = SpeedTo(distance - RunUpLength, AimHeight * size, slope) * DragFactors[i];
            var drift = SideSpeed * Vector3.UnitX;
            return (strongest * weakest * WeakestFactors[i] + WeakestLift * Vector3.UnitY + drift, strongest + drift);
        })];
    }

    /// <summary>Covers the ground where characters land, with details that can only be seen from near.</summary>
    protected static void LayGround(SceneBuilder s, SceneObject scenery, GroundCover cover, float from, float to)
    {
        cover.Lay(s, scenery, from, to);
        CloseGround.Build(s, scenery, [(cover, from, to)], isDark: false, tint: null);
    }

    private static void AddPrize(SceneTarget target, float distance)
    {
        var prize = target.Object.Add<TargetPrize>();
        prize.worth = 120 + 2 * (int)distance;
        target.OnHitEvent.Bind(prize, static p => p.Pay());
    }

    protected float SizeAt(float distance) => Maths.Clamp(distance / NormalSizeDistance, 1, 1.7f);

    /// <summary>Speed of a throw without upgrades on the given level, as a fraction of the strongest throw's speed.</summary>
    protected virtual float WeakestAt(int levelVersion) => WeakestShare * (1 - WeakeningPerLevel * Math.Min(levelVersion, LastWeakerLevel));

    /// <summary>On the given level, throws reach their full speed when the player's average upgrade level is this high.</summary>
    protected virtual float FullStrengthAt(int levelVersion) => UpgradesForFirstLevel + UpgradesPerLevel * levelVersion;

    /// <summary>Speed of the throw that just reaches a target.</summary>
    protected virtual Vector3 SpeedTo(float distance, float height, float slope)
    {
        var fall = StartHeight + PedestalHeight + HipHeight + slope * distance - height;
        var seconds = MathF.Sqrt(2 * fall / -PhysicsWorld.Gravity.Y);
        var speed = distance / seconds;
        // Every launch adds this upward speed, in metres per second.
        const float launchLift = 1;
        return new Vector3(0, speed * slope - launchLift, speed);
    }
}
