namespace GameContent;

/// <summary>
/// A winner is seen as he comes out of what he has hit: it stands whole behind him, with its face to the eye, and flies apart. What
/// really lies about is not seen any more: from near by and from behind nobody would know it, and it would roll behind his head.
/// </summary>
internal sealed class BurstBehind : Component
{
    /// <summary>Seconds of game time, which is slow at first.</summary>
    private const float Seconds = 3;

    // Metres a second: away from its middle, and of that upward for all.
    private const float Outwards = 10, Upwards = 2.5f;

    /// <summary>Of the winner's speed that they fly on with.</summary>
    private const float Carried = 0.55f;

    /// <summary>
    /// Of the picture's height, from below: its middle is between the title and the winner, whatever he has come with and
    /// wherever the eye still goes.
    /// </summary>
    private const float InPicture = 0.63f;

    /// <summary>Seconds in which it keeps that, however he bounces or falls.</summary>
    private const float Held = 0.3f;

    /// <summary>Degrees a second, for each metre from its middle.</summary>
    private const float Tumble = 25;

    /// <summary>Metres behind the winner where it is seen how the target bursts.</summary>
    private const float LightBehind = 5;

    /// <summary>Metres behind the winner as the eye sees him.</summary>
    private const float Behind = 8;

    /// <summary>The pieces that are thrown, and what is seen in their place.</summary>
    public ClearView thrown = null!;
    public SceneObject seen = null!;

    /// <summary>Breaks out between the two, if that of the target's heart does not.</summary>
    public ParticleSystem light = null!;

    /// <summary>What held it.</summary>
    public SceneObject? stand;

    private (Transform Look, Vector3 Place, Quaternion Turn)[] _pieces = [];
    private Vector3 _speed;
    private float _time;

    /// <param name="size">Of what is seen, as a share of what was hit.</param>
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
        // In his midst it would hide him.
        foreach (var burst in target.AllBelow<ParticleSystem>(inactive: true))
            burst.Look = burst.Look with { Behind = LightBehind };
        made.light = PartyLooks.Starburst(s.Object("Light", target), Palette.Gold);
        made.light.Look = made.light.Look with { Behind = LightBehind };
        made.seen.SetActive(false);
        made.Enabled = false;
        hit.OnHitEvent.Bind(made, static b => b.Enabled = true);
    }

    // After the camera, which is cut to the winner's face.
    protected override void LateStep()
    {
        if (!seen.ActiveSelf && !Begin())
            return;
        _time += Time.Delta;
        foreach (var (look, start, turn) in _pieces)
        {
            var away = Maths.Normalise(start with { Z = 0 }) * Outwards + Upwards * Vector3.UnitY;
            look.LocalPosition = start + (away * _time + PhysicsWorld.Gravity * (_time * _time / 2)) / seen.Transform.LocalScale.X;
            look.LocalRotation = Maths.FromEuler(start.Y * Tumble * _time, start.X * Tumble * _time, 0) * turn;
        }
        if (_time < Held && NewCarCounterManager.Instance?.CarScript is { Rigid: var winner } && Camera.Main is { } eye)
            Place(eye, winner.Position);
        else
            seen.Transform.Position += _speed * Time.Delta;
        if (_time < Seconds)
            return;
        seen.SetActive(false);
        Enabled = false;
    }

    private bool Begin()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: { Kinematic: false } body } || Camera.Main is not { } eye)
            return false;
        var way = Maths.Normalise((body.Position - eye.Transform.Position) with { Y = 0 });
        if (way.Z > 0)
            return false;
        thrown.isReplaced = true;
        stand.OrNone()?.SetActive(false);
        seen.SetActive(true);
        Place(eye, body.Position);
        _speed = body.Velocity with { Y = 0 } * Carried;
        _pieces = [.. seen.Transform.Children.Select(static look => (look, look.LocalPosition, look.LocalRotation))];
        if (Object.AllBelow<BullseyeHeart>().Any(static heart => heart.IsHit))
            return true;
        light.Transform.Position = body.Position;
        light.Carried = body.Velocity with { Y = 0 };
        light.Play();
        return true;
    }

    private void Place(Camera eye, Vector3 winner)
    {
        var from = eye.Transform.Position;
        var ray = Vector3.Transform(new Vector3(0, (2 * InPicture - 1) * eye.HalfHeight(), 1), eye.Transform.Rotation);
        ray /= new Vector2(ray.X, ray.Z).Length();
        var away = new Vector2(winner.X - from.X, winner.Z - from.Z).Length() + Behind;
        seen.Transform.SetPose(from + ray * away, Maths.LookRotation(ray with { Y = 0 }));
    }
}
