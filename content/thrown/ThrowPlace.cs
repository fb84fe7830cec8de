namespace GameContent;

/// <summary>
/// A height from which a character is thrown at a target. It stands farther away from level to level, and the strongest
/// throw of each level just reaches it.
/// </summary>
internal abstract class ThrowPlace(string name)
{
    /// <summary>Through all levels, before the targets stay where they are.</summary>
    public const int Passes = 4;

    /// <summary>After the first pass each level's target is so much farther than the last one's.</summary>
    private const float MorePerLevel = 0.04f;

    // On later levels less is there without upgrades, of which everybody has some by then.
    private const float WeakerPerLevel = 0.1f;
    private const int LastWeaker = 4;

    /// <summary>Metres from one target of a level to the next.</summary>
    private const float Farther = 3;

    /// <summary>A weak throw that is flat would end farther than the others, and one that is high less far.</summary>
    private static readonly float[] Even = [1, 0.93f, 1.1f];

    /// <summary>A long flight loses more to the air.</summary>
    private static readonly float[] Air = [1, 1, 1.06f];

    public string Name => name;

    /// <summary>Of the current level, counted on through all passes.</summary>
    protected static int Version => LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0;

    /// <summary>How far away the target of each level is on the first pass, and the light there. Each is farther than the last.</summary>
    public abstract (float Distance, Daylight Light)[] Levels { get; }

    /// <summary>In each level, one after the other.</summary>
    public virtual int Targets => 1;

    /// <summary>Where the character stands.</summary>
    public virtual float Top => 24;

    /// <summary>What the strongest throw meets, above the ground.</summary>
    protected virtual float Aim => 6;

    /// <summary>How steeply he is thrown: by what strikes him at first, by what throws flat, and by what throws high.</summary>
    protected virtual float[] Rises => [0.2f, 0.02f, 0.5f];

    /// <summary>The same on the first level.</summary>
    protected virtual float Weakest => 0.6f;

    /// <summary>So many more than the last level has use for. Where skill adds little they must not be many.</summary>
    protected virtual float UpgradesPerLevel => 7;

    /// <summary>The mean upgrade with which a throw alone reaches the first target.</summary>
    protected virtual int FirstUpgrades => 2;

    /// <summary>Metres a second upward that the weakest throw has besides.</summary>
    protected virtual float WeakLift => 0;

    /// <summary>Metres a second to the right that every throw has.</summary>
    protected virtual float Drift => 0;

    /// <summary>Below his feet, which else would touch the ground when he is struck.</summary>
    protected virtual float Pedestal => ThrowStands.Height;

    /// <summary>What he stands on until then: it tells at once where he is.</summary>
    protected virtual Mesh Stand => ThrowStands.Drum;

    /// <summary>It is seen through a long lens.</summary>
    protected virtual bool StandDrops => false;

    /// <summary>Metres that it drops then for each square metre that he has gone.</summary>
    protected virtual float DropPace => 0.17f;

    /// <summary>Metres that he goes by himself before he throws.</summary>
    protected virtual float Run => 0;

    /// <summary>What flies starts so far above his feet.</summary>
    protected virtual float Hips => 1;

    /// <summary>Targets beyond this distance are the larger, the farther away they are.</summary>
    protected virtual float Near => 80;

    /// <summary>The text that is called out when the target is hit; empty where it is the usual one.</summary>
    protected virtual string Shout => "";

    /// <summary>Where solid ground is.</summary>
    protected virtual float Floor => 0;

    public float DistanceOf(int version) =>
        Levels[Math.Min(version, Levels.Length - 1)].Distance * (1 + MorePerLevel * Math.Max(version - Levels.Length + 1, 0));

    protected abstract PlacePicture Islet { get; }

    /// <summary>Picture of a level in the list.</summary>
    public Sprite Picture(int level) => Islet.Of(Name, level);

    /// <summary>The first level, large, and what flies there.</summary>
    public Sprite Poster(Mesh flier, float size) => Islet.Large(Name, flier, size);

    /// <summary>All but the target and what throws.</summary>
    protected abstract void Dress(SceneBuilder s, SceneObject scenery, float distance);

    /// <param name="goal">On the ground, where the target is.</param>
    /// <param name="size">Targets that are farther away are larger.</param>
    protected abstract void AddTarget(SceneBuilder s, SceneObject goal, float size);

    /// <param name="back">Of the one who is thrown.</param>
    protected abstract void AddOpening(SceneBuilder s, Vector3 back);

    public void Build(SceneBuilder s)
    {
        var version = Version;
        var distance = DistanceOf(version);
        Course.AddWorldEnd(s);
        Dress(s, s.Object("Scenery"), distance);
        s.Object("Ground", at: new Vector3(0, Floor - 2, 150)).Add<BoxCollider>().Size = new Vector3(600, 4, 700);
        s.Object("Start", at: new Vector3(0, Top + Pedestal, 0)).Add<StartingPlayerLocation>();
        if (Pedestal > 0 && s.Put("Pedestal", Stand, Paints.Matte, null, new Vector3(0, Top, 0)) is var stand && StandDrops)
            stand.Add<LeftBehind>().pace = DropPace;
        AddOpening(s, new Vector3(0, Top + Pedestal + 1.05f, -0.3f));
        if (Targets == 1)
            AddGoal(s, null, version, 0);
        else
            AddGoals(s, version);
        // Waits out of sight until a run has ended.
        s.Put("FlagMarker", Things.Flag(0), Paints.Matte, null, new Vector3(0, -20, 0)).Add<FlagMarker>();
    }

    /// <summary>One after the other, each with the strength that it takes.</summary>
    private void AddGoals(SceneBuilder s, int version)
    {
        var variants = s.Object("Variants");
        for (var i = 0; i < Targets; i++)
        {
            var variant = s.Object("Variant", variants);
            variant.SetActive(false);
            variant.Add<BarLength>().metres = DistanceOf(version) + i * Farther;
            AddGoal(s, variant, version, i);
        }
        variants.Add<LevelVariants>().variantParent = variants.Transform;
    }

    private void AddGoal(SceneBuilder s, SceneObject? parent, int version, int target)
    {
        var distance = DistanceOf(version) + target * Farther;
        var size = SizeAt(distance - Run);
        var goal = s.Object("Goal", parent, new Vector3(0, 0, distance));
        AddTarget(s, goal, size);
        var hit = goal.Below<SceneTarget>(inactive: true)!;
        AddPrize(hit, distance);
        if (Shout.Length > 0)
            hit.OnHitEvent.Bind(goal, static (_, shout) => Search.First<TargetTitle>()?.Say(shout), Shout);
        var throws = s.Object("Upgrades", parent).Add<LevelUpgrades>();
        throws.maxUpgradeLvl = FullStrengthAt(version) + 2 * target;
        throws.curve = Curve.Line(0, 0, 1, 1);
        throws.ragdollHitEndDelay = true;
        var weakest = WeakestAt(version);
        throws.Object.Add<ThrowArc>().throws = [.. Rises.Select((rise, i) =>
        {
            var strongest = SpeedTo(distance - Run, Aim * size, rise) * Air[i];
            var drift = Drift * Vector3.UnitX;
            return (strongest * weakest * Even[i] + WeakLift * Vector3.UnitY + drift, strongest + drift);
        })];
    }

    /// <summary>Lays the ground that he comes down on, with what only an eye near it sees.</summary>
    protected static void Cover(SceneBuilder s, SceneObject scenery, GroundCover cover, float from, float to)
    {
        cover.Lay(s, scenery, from, to);
        Underfoot.Build(s, scenery, [(cover, from, to)], isDark: false, tint: null);
    }

    private static void AddPrize(SceneTarget target, float distance)
    {
        var prize = target.Object.Add<TargetPrize>();
        prize.worth = 120 + 2 * (int)distance;
        target.OnHitEvent.Bind(prize, static p => p.Pay());
    }

    protected float SizeAt(float distance) => Maths.Clamp(distance / Near, 1, 1.7f);

    /// <summary>The share of the strongest throw's speed that is there without any upgrade.</summary>
    protected virtual float WeakestAt(int version) => Weakest * (1 - WeakerPerLevel * Math.Min(version, LastWeaker));

    /// <summary>The mean upgrade that gives all the strength a level has use for. The first is won after some purchases.</summary>
    protected virtual float FullStrengthAt(int version) => FirstUpgrades + UpgradesPerLevel * version;

    /// <summary>Of the throw that just reaches a target.</summary>
    protected virtual Vector3 SpeedTo(float distance, float height, float rise)
    {
        var fall = Top + Pedestal + Hips + rise * distance - height;
        var seconds = MathF.Sqrt(2 * fall / -PhysicsWorld.Gravity.Y);
        var speed = distance / seconds;
        // Every launch adds this to it.
        const float lift = 1;
        return new Vector3(0, speed * rise - lift, speed);
    }
}
