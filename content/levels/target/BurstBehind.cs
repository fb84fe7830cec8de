namespace GameContent;

/// <summary>
/// Shows the winner in front of the bursting target. A copy of the whole target appears behind the winner, faces the camera, and flies
/// apart. The real pieces are hidden, because they are so close to the camera that they would be hard to recognise.
/// </summary>
internal sealed class BurstBehind : Component
{
    /// <summary>
    /// How long the copy of the target behind the winner is shown, in seconds of game time. In slow motion, players see it for longer.
    /// </summary>
    private const float Duration = 3;

    /// <summary>Speed at which the copy's pieces fly away from its middle, in metres per second.</summary>
    private const float OutwardSpeed = 10;

    /// <summary>Upward speed of the pieces, in metres per second.</summary>
    private const float UpwardSpeed = 2.5f;

    /// <summary>The copy of the target moves along with the winner, at this share of his speed.</summary>
    private const float SpeedShare = 0.55f;

    /// <summary>
    /// Height of the middle of the target's copy on the screen, as a fraction from the bottom. It is between the title and the winner,
    /// for every vehicle and camera position.
    /// </summary>
    private const float HeightInFrame = 0.63f;

    /// <summary>
    /// For this many seconds, the copy of the target stays at the same height on the screen. After that, it flies straight on.
    /// </summary>
    private const float HoldTime = 0.3f;

    /// <summary>Spin of a piece in degrees per second, for each metre from the middle.</summary>
    private const float SpinPerMetre = 25;

    /// <summary>Distance of the light effects behind the winner, in metres.</summary>
    private const float LightBehind = 5;

    /// <summary>Distance from the winner to the copy of the target, which is behind him as seen from the camera, in metres.</summary>
    private const float DistanceBehind = 8;

    /// <summary>The real pieces of the target.</summary>
    public ClearView thrown = null!;

    /// <summary>The copy of the target that is shown in place of the real pieces.</summary>
    public SceneObject seen = null!;

    /// <summary>
    /// Light between the winner and <see cref="seen"/>. It isn't played after a hit in the yellow middle, which has its own light.
    /// </summary>
    public ParticleSystem light = null!;

    /// <summary>The stand below the target. It is hidden together with the pieces.</summary>
    public SceneObject? stand;

    private (Transform Look, Vector3 Place, Quaternion Turn)[] _pieces = [];
    private Vector3 _speed;
    private float _time;

    /// <param name="size">Size of the copy, as a fraction of the target's size.</param>
    public static void Put(SceneBuilder s, SceneObject target, float size = 0.5f)
    {
        var hit = target.Get<SceneTarget>()!;
        var pieces = hit.shatterParent!;
        var made = target.Add<BurstBehind>();
        made.thrown = pieces.Get<ClearView>()!;
        made.stand = target.Transform.Children.FirstOrDefault(static part => part.Object.Name == Landmark.HolderName)?.Object;
        made.seen = s.Object("BurstBehind", scale: new Vector3(size));
        foreach (var piece in pieces.Children)
            if (piece.Get<MeshRenderer>() is { Mesh: { } mesh } look)
                s.Put(piece.Object.Name, mesh, look.SharedMaterial!, made.seen, piece.LocalPosition, piece.LocalEuler).WithoutShadow();
        // Draw the effects behind the winner. Otherwise they would hide him.
        foreach (var burst in target.AllBelow<ParticleSystem>(inactive: true))
            burst.Look = burst.Look with { Behind = LightBehind };
        made.light = PartyLooks.Starburst(s.Object("Light", target), Palette.Gold);
        made.light.Look = made.light.Look with { Behind = LightBehind };
        made.seen.SetActive(false);
        made.Enabled = false;
        hit.OnHitEvent.Bind(made, static b => b.Enabled = true);
    }

    // This runs in a late step, because the camera must cut to the winner's face first.
    protected override void LateStep()
    {
        if (!seen.ActiveSelf && !Begin())
            return;
        _time += Time.Delta;
        foreach (var (look, start, turn) in _pieces)
        {
            var away = Maths.Normalise(start with { Z = 0 }) * OutwardSpeed + UpwardSpeed * Vector3.UnitY;
            look.LocalPosition = start + (away * _time + PhysicsWorld.Gravity * (_time * _time / 2)) / seen.Transform.LocalScale.X;
            look.LocalRotation = Maths.FromEuler(start.Y * SpinPerMetre * _time, start.X * SpinPerMetre * _time, 0) * turn;
        }
        if (_time < HoldTime && NewCarCounterManager.Instance?.CarScript is { Rigid: var winner } && Camera.Main is { } camera)
            Place(camera, winner.Position);
        else
            seen.Transform.Position += _speed * Time.Delta;
        if (_time < Duration)
            return;
        seen.SetActive(false);
        Enabled = false;
    }

    private bool Begin()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: { Kinematic: false } body } || Camera.Main is not { } camera)
            return false;
        var toWinner = Maths.Normalise((body.Position - camera.Transform.Position) with { Y = 0 });
        if (toWinner.Z > 0)
            return false;
        thrown.isReplaced = true;
        stand.OrNone()?.SetActive(false);
        seen.SetActive(true);
        Place(camera, body.Position);
        _speed = body.Velocity with { Y = 0 } * SpeedShare;
        _pieces = [.. seen.Transform.Children.Select(static look => (look, look.LocalPosition, look.LocalRotation))];
        if (Object.AllBelow<BullseyeHeart>().Any(static heart => heart.IsHit))
            return true;
        light.Transform.Position = body.Position;
        light.Carried = body.Velocity with { Y = 0 };
        light.Play();
        return true;
    }

    private void Place(Camera camera, Vector3 winner)
    {
        var from = camera.Transform.Position;
        var ray = Vector3.Transform(new Vector3(0, (2 * HeightInFrame - 1) * camera.HalfHeight(), 1), camera.Transform.Rotation);
        ray /= new Vector2(ray.X, ray.Z).Length();
        var away = new Vector2(winner.X - from.X, winner.Z - from.Z).Length() + DistanceBehind;
        seen.Transform.SetPose(from + ray * away, Maths.LookRotation(ray with { Y = 0 }));
    }
}
