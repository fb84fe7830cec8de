namespace GameContent;

/// <summary>Helps to build a treatment: adds the tool, the ring that shows the progress, the patient, and the places to treat.</summary>
internal sealed class Treatment
{
    /// <summary>The z at which the tool moves, in front of everything else on the table.</summary>
    private const float ToolDepth = -3;

    private readonly SceneBuilder _s;
    private readonly Clinic.ClinicCamera _camera;

    public Treatment(SceneBuilder s, Clinic.ClinicCamera camera, string name)
    {
        _s = s;
        _camera = camera;
        Root = s.Object(name);
        // The treatment is hidden until it is this patient's turn.
        Root.SetActive(false);
    }

    public SceneObject Root { get; }

    /// <param name="patience">The patient's patience in seconds, without upgrades.</param>
    /// <param name="work">Time that it takes to treat each injured place, in seconds, without upgrades.</param>
    /// <param name="reach">Radius of the tool, without upgrades.</param>
    public T Game<T>(float patience, float work, float reach = 1.3f) where T : MiniGameBase
    {
        const int maxUpgrades = 100;
        var game = Root.Add<T>();
        game.camera = _camera.Camera;
        game.cursorDepth = _camera.Depth(ToolDepth);
        game.fingerOffset = new Vector3(0, 2, 0);
        game.patienceCurve = Curve.Line(0, patience, maxUpgrades, patience * 1.5f);
        game.actionTime = Curve.Line(0, work, maxUpgrades, work * 0.6f);
        game.radiusCurve = Curve.Line(0, reach, maxUpgrades, reach * 1.5f);
        game.tool = _s.Object("Tool", Root, new Vector3(3.6f, -7.5f, ToolDepth));
        return game;
    }

    /// <summary>Adds the ring that shows the progress of the treatment. It closes around the tool or around the treated place.</summary>
    public void AddRing(MiniGameBase game, Vector3 at, float size, SceneObject? parent = null)
    {
        var ring = _s.Object("Ring", parent ?? game.tool, at, scale: new Vector3(size)).Add<SpriteRenderer>();
        ring.Sprite = RingPicture.Sprite;
        ring.Color = Palette.Green;
        ring.SharedMaterial = _s.Shared("clinic ring", static () => new Material(Shaders.Ring) { Name = "clinic ring" });
        ring.SortingOrder = 10;
        game.toolProgressBar = ring;
    }

    /// <summary>Adds a mesh for each grade of the tool. The player's choice decides which one is shown.</summary>
    public void AddGrades(MiniGameBase game, Func<SceneObject, int, SceneObject> build)
    {
        var looks = new SceneObject[ToolArt.Grades];
        for (var grade = 0; grade < looks.Length; grade++)
            looks[grade] = build(game.tool, grade);
        Choose([looks[0]], [looks[1]], [looks[2]]);
    }

    public void Choose(List<SceneObject> first, List<SceneObject> second, List<SceneObject> third)
    {
        var choice = Root.Add<SelectedToolHandler>();
        choice.tools0Container = first;
        choice.tools1Container = second;
        choice.tools2Container = third;
    }

    public DoctorMiniGameTarget AddTarget(MiniGameBase game, string name, SceneObject parent, Vector3 at, Vector3 euler = default)
    {
        var target = _s.Object(name, parent, at, euler).Add<DoctorMiniGameTarget>();
        target.target = target.movableElement = target.Transform;
        game.allMiniGameTargets.Add(target);
        return target;
    }

    /// <summary>
    /// Adds an animation to an injured place. It follows the progress of the treatment if <see cref="DoctorMiniGameTarget.animByProgress"/>
    /// is set, and otherwise plays at the end.
    /// </summary>
    public static void AddClip(DoctorMiniGameTarget target, AnimationClip clip)
    {
        var player = target.Object.Add<ClipPlayer>();
        player.PlayAutomatically = false;
        player.AddClip(clip, "Anim");
        target.anims = [player];
    }

    /// <summary>Adds a star that shines once when it is activated.</summary>
    public SceneObject AddSparkle(SceneObject parent, Vector3 at, float size = 1)
    {
        var sparkle = _s.Put("Sparkle", InjuryArt.Sparkle, Paints.Cloud, parent, at - new Vector3(0, 0, 1));
        sparkle.Get<MeshRenderer>()!.CastsShadow = false;
        var shine = Pulse(sparkle, Curve.Lines((0, 0), (0.18f, size), (0.5f, 0)), 0.5f);
        shine.showOnEnableDisable = true;
        shine.useRotation = true;
        shine.rotationCurveAdd = Curve.Line(0, 0, 0.5f, 80);
        sparkle.SetActive(false);
        return sparkle;
    }

    /// <summary>Makes an object grow and shrink. The curve gives its scale over time.</summary>
    public static AnimatedObject Pulse(SceneObject thing, Curve size, float seconds)
    {
        var tween = thing.Add<AnimatedObject>();
        tween.useScale = true;
        tween.scaleCurve = size;
        tween.animDuration = seconds;
        return tween;
    }

    /// <summary>Adds a mouth that changes from pain to a smile when the patient is cured.</summary>
    public void AddMouth(MiniGameBase game, SceneObject head, Vector3 at, float size = 1)
    {
        var pain = _s.Put("Pain", DummyArt.Pain, Paints.Matte, head, at, default, size);
        var smile = _s.Put("Smile", DummyArt.Smile, Paints.Matte, head, at + new Vector3(0, 0.5f * size, 0), default, size);
        smile.SetActive(false);
        game.OnWinMGEvent.Bind(pain, static mouth => mouth.SetActive(false));
        game.OnWinMGEvent.Bind(smile, static mouth => mouth.SetActive(true));
    }

    /// <summary>Adds the whole dummy, which lies on its back.</summary>
    public SceneObject AddBody(MiniGameBase game, Vector3 at, float size)
    {
        var body = _s.Put("Dummy", DummyArt.Body, Paints.Matte, Root, at, default, size);
        AddMouth(game, body, DummyArt.BodyMouth, 0.5f);
        return body;
    }

    public AudioClipPlayer AddSound(params AudioClip[] clips)
    {
        var player = Root.Add<AudioClipPlayer>();
        player.audioClips = Array.ConvertAll(clips, static clip => new AudioEntity { clip = clip });
        return player;
    }
}
