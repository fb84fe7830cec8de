namespace GameContent;

/// <summary>
/// A boxing glove on a spring in a box. It hits a character above it and sinks back. If the character comes in too low, the box
/// sinks into the ground, so that he doesn't fly through it.
/// </summary>
internal sealed class SpringGlove : Component
{
    /// <summary>Height of the box, in metres.</summary>
    public const float BoxHeight = 4;

    private const float BoxWidth = 2.6f;

    /// <summary>Length of the glove with its spring, in metres.</summary>
    private const float GloveLength = 4.8f;

    /// <summary>Length of the pressed-down glove, as a fraction of its full length.</summary>
    private const float PressedShare = 0.3f;

    /// <summary>Minimum distance between the box and the character's middle, in metres.</summary>
    private const float Clearance = 0.7f;

    /// <summary>The box starts to sink this many seconds before the character arrives.</summary>
    private const float SinkLeadTime = 0.6f;

    /// <summary>Speed at which the box sinks, in metres per second.</summary>
    private const float SinkSpeed = 14;

    /// <summary>How long the glove stays up after a hit, in seconds.</summary>
    private const float UpTime = 0.35f;

    /// <summary>How long the glove takes to sink back, in seconds.</summary>
    private const float ReturnTime = 0.5f;

    private Transform _glove = null!;
    private ParticleSystem _stars = null!;
    private float _reach;
    private float _time;

    /// <summary>Maximum height of the box while the character passes, in metres above the ground.</summary>
    private float _maxHeight = float.MaxValue;

    /// <summary>True if the glove has already hit, or was set off too early.</summary>
    public bool IsSpent { get; private set; }

    public static SpringGlove Put(SceneBuilder s, SceneObject parent, float distance)
    {
        var box = s.Put("SpringGlove", s.Shared("mesh spring box", Box), Paints.Matte, parent, new Vector3(0, 0, distance));
        // Hide the box when the camera is close to it, so that a character who falls behind it can be seen.
        var view = box.Add<ClearView>();
        view.near = 6;
        view.room = 1.9f;
        view.middle = BoxHeight / 2;
        var spring = box.Add<SpringGlove>();
        spring._glove = s.Put("Glove", Weapons.Glove, Paints.Gloss, box, default, new Vector3(-90, 0, 0)).Transform;
        spring._stars = EffectLooks.Impact(s.Object("Stars", parent), Palette.Yellow);
        spring.SetHeight(PressedShare * GloveLength);
        return spring;
    }

    /// <param name="at">Where the character is hit. Null if the glove hits the air.</param>
    public void Strike(Vector3? at)
    {
        IsSpent = true;
        _reach = Math.Max((at?.Y ?? 0) - 0.6f - BoxHeight - Transform.Position.Y, GloveLength * (at == null ? 0.6f : PressedShare));
        _time = 0;
        SfxManager.Instance?.PlaySound(at == null ? ClipType.bounceCartoon : ClipType.hitbyCar);
        if (at is not { } struck)
            return;
        _stars.Transform.Position = struck - Vector3.UnitY;
        _stars.Play();
    }

    /// <summary>Moves the glove up at once, and slowly back.</summary>
    protected override void FrameStep()
    {
        SinkBelow();
        if (_reach == 0)
            return;
        _time += Time.Delta;
        SetHeight(Maths.Lerp(_reach, PressedShare * GloveLength, (_time - UpTime) / ReturnTime));
        if (_time > UpTime + ReturnTime)
            _reach = 0;
    }

    /// <summary>
    /// Sinks the box out of the character's way. The box stays down, so that it doesn't block the view of the camera that follows the
    /// character.
    /// </summary>
    private void SinkBelow()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body })
            return;
        const float beside = BoxWidth / 2 + Clearance;
        var at = Transform.Position;
        var ahead = at.Z - body.Position.Z;
        if (ahead < -beside)
            return;
        var secondsLeft = Math.Max(ahead - beside, 0) / Math.Max(body.Velocity.Z, 1);
        _maxHeight = secondsLeft > SinkLeadTime
            ? float.MaxValue
            : Math.Min(body.HeightAt(at.Z - beside), body.HeightAt(at.Z + beside)) - Clearance;
        const float top = BoxHeight + PressedShare * GloveLength;
        at.Y = Maths.MoveTowards(at.Y, -Maths.Clamp(top - _maxHeight, 0, top + Clearance), SinkSpeed * Time.Delta);
        Transform.Position = at;
    }

    private void SetHeight(float height)
    {
        height = Math.Min(height, Math.Max(_maxHeight - BoxHeight - Transform.Position.Y, PressedShare * GloveLength));
        _glove.LocalPosition = new Vector3(0, BoxHeight + height, 0);
        _glove.LocalScale = new Vector3(1, 1, height / GloveLength);
    }

    private static Mesh Box()
    {
        const int fields = 6;
        var mesh = new MeshBuilder(354) { Variation = 0.02f };
        for (var i = 0; i < fields; i++)
            mesh.Paint(i % 2 == 0 ? Color.Hex("7A46C0") : Palette.Yellow)
                .Box(new(0, (i + 0.5f) * BoxHeight / fields, 0), new(BoxWidth, BoxHeight / fields, BoxWidth), 0.05f);
        return mesh.Build("spring box");
    }
}
