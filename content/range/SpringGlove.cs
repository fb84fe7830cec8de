namespace GameContent;

/// <summary>
/// A glove on a spring, in a box. It strikes up to who is over it, and sinks back. Before who comes lower than that the box sinks
/// into the ground: nobody flies through it.
/// </summary>
internal sealed class SpringGlove : Component
{
    // Metres: of its box, and of the glove when it is pressed down, of its own length.
    public const float BoxHeight = 4;
    private const float Wide = 2.6f;
    private const float Length = 4.8f;
    private const float Pressed = 0.3f;

    /// <summary>Metres from his middle to what he would touch.</summary>
    private const float Clear = 0.7f;

    // Seconds before he is there in which the box makes way, and metres a second.
    private const float Warned = 0.6f;
    private const float Haste = 14;

    // Seconds for which it stays up, and in which it is down again.
    private const float Struck = 0.35f;
    private const float Back = 0.5f;

    private Transform _glove = null!;
    private ParticleSystem _stars = null!;
    private float _high;
    private float _since;

    /// <summary>Metres above the ground that nothing of it may reach while he comes.</summary>
    private float _free = float.MaxValue;

    /// <summary>It has struck, or was set off too early.</summary>
    public bool IsSpent { get; private set; }

    public static SpringGlove Put(SceneBuilder s, SceneObject parent, float way)
    {
        var box = s.Put("SpringGlove", s.Shared("mesh spring box", Box), Paints.Matte, parent, new Vector3(0, 0, way));
        // Whoever falls down behind it is seen, too.
        var view = box.Add<ClearView>();
        view.near = 6;
        view.room = 1.9f;
        view.middle = BoxHeight / 2;
        var spring = box.Add<SpringGlove>();
        spring._glove = s.Put("Glove", Weapons.Glove, Paints.Gloss, box, default, new Vector3(-90, 0, 0)).Transform;
        spring._stars = EffectLooks.Impact(s.Object("Stars", parent), Palette.Yellow);
        spring.Reach(Pressed * Length);
        return spring;
    }

    /// <param name="at">Who is struck; none: it strikes the air.</param>
    public void Strike(Vector3? at)
    {
        IsSpent = true;
        _high = Math.Max((at?.Y ?? 0) - 0.6f - BoxHeight - Transform.Position.Y, Length * (at == null ? 0.6f : Pressed));
        _since = 0;
        SfxManager.Instance?.PlaySound(at == null ? ClipType.bounceCartoon : ClipType.hitbyCar);
        if (at is not { } struck)
            return;
        _stars.Transform.Position = struck - Vector3.UnitY;
        _stars.Play();
    }

    /// <summary>Up at once, and slowly back.</summary>
    protected override void FrameStep()
    {
        MakeWay();
        if (_high == 0)
            return;
        _since += Time.Delta;
        Reach(Maths.Lerp(_high, Pressed * Length, (_since - Struck) / Back));
        if (_since > Struck + Back)
            _high = 0;
    }

    /// <summary>What he has passed stays down: it would come up before the eye that follows him.</summary>
    private void MakeWay()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body })
            return;
        const float beside = Wide / 2 + Clear;
        var at = Transform.Position;
        var ahead = at.Z - body.Position.Z;
        if (ahead < -beside)
            return;
        var comes = Math.Max(ahead - beside, 0) / Math.Max(body.Velocity.Z, 1);
        _free = comes > Warned ? float.MaxValue : Math.Min(body.HeightAt(at.Z - beside), body.HeightAt(at.Z + beside)) - Clear;
        const float top = BoxHeight + Pressed * Length;
        at.Y = Maths.MoveTowards(at.Y, -Maths.Clamp(top - _free, 0, top + Clear), Haste * Time.Delta);
        Transform.Position = at;
    }

    private void Reach(float high)
    {
        high = Math.Min(high, Math.Max(_free - BoxHeight - Transform.Position.Y, Pressed * Length));
        _glove.LocalPosition = new Vector3(0, BoxHeight + high, 0);
        _glove.LocalScale = new Vector3(1, 1, high / Length);
    }

    private static Mesh Box()
    {
        const int fields = 6;
        var mesh = new MeshBuilder(354) { Variation = 0.02f };
        for (var i = 0; i < fields; i++)
            mesh.Paint(i % 2 == 0 ? Color.Hex("7A46C0") : Palette.Yellow)
                .Box(new(0, (i + 0.5f) * BoxHeight / fields, 0), new(Wide, BoxHeight / fields, Wide), 0.05f);
        return mesh.Build("spring box");
    }
}
