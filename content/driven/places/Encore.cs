namespace GameContent;

/// <summary>What was hit goes on bursting behind the winner, and its pieces tumble on with him: he and they are in one picture.</summary>
internal sealed class Encore : Component
{
    private const int Bursts = 5;

    /// <summary>Of game time, which is slow at first: from the hit to the second burst; each next one takes as much longer.</summary>
    private const float Pitch = 0.09f;

    private const float Seconds = 2.2f;

    // Metres from the vehicle, as the eye sees it: behind, to each side, and up.
    private const float Behind = 7.5f;
    private const float Aside = 3.4f;
    private const float Above = 2.4f;

    // A piece is seen whole only from afar: metres behind the vehicle that it falls back, more for each metre of its half, how
    // fast in metres a second, and how soon.
    private const float Room = 3;
    private const float RoomBySize = 3.5f;
    private const float Back = 40;
    private const float Rate = 25;

    /// <summary>Of the pieces from then on: what was a target for somebody far away is larger than the picture from near by.</summary>
    private const float Share = 0.45f;

    public ParticleSystem[] bursts = [];
    public Transform pieces = null!;

    private Body[] _pieces = [];
    private float[] _rooms = [];
    private float _time, _next;
    private int _count;
    private bool _isSmall;

    /// <param name="burst">Makes one.</param>
    /// <param name="size">Of what it throws.</param>
    public static void Put(SceneBuilder s, SceneObject target, Func<SceneObject, ParticleSystem> burst, float size = 1)
    {
        var hit = target.Get<SceneTarget>()!;
        var encore = target.Add<Encore>();
        encore.pieces = hit.shatterParent!;
        encore.bursts = new ParticleSystem[Bursts];
        for (var i = 0; i < Bursts; i++)
            encore.bursts[i] = burst(s.Object("Encore", at: default, scale: new Vector3(size)));
        encore.Enabled = false;
        hit.OnHitEvent.Bind(encore, static e => e.Enabled = true);
    }

    protected override void OnFirstFrame()
    {
        _pieces = [.. pieces.Object.AllBelow<Body>()];
        _rooms = Array.ConvertAll(
            _pieces,
            static piece => Room + RoomBySize * Share * Vector3.Dot(piece.Get<Renderer>()!.Bounds.Extents, Vector3.One) / 3
        );
    }

    protected override void PhysicsStep()
    {
        if (Seen() is not var (body, way))
            return;
        if (!_isSmall)
            foreach (var piece in _pieces)
                piece.Transform.LocalScale *= Share;
        _isSmall = true;
        var along = body.Velocity with { Y = 0 };
        for (var i = 0; i < _pieces.Length; i++)
        {
            var piece = _pieces[i];
            var wanted = Vector3.Dot(piece.Position - body.Position, way) < _rooms[i] ? along + way * Back : along;
            piece.Velocity = Maths.Lerp(piece.Velocity, wanted with { Y = piece.Velocity.Y }, Rate * Time.Delta);
        }
    }

    protected override void LateStep()
    {
        _time += Time.Delta;
        if (_time > Seconds)
            Enabled = false;
        if (_time < _next || _count == Bursts || Seen() is not var (body, way))
            return;
        var burst = bursts[_count];
        var side = _count % 2 * 2 - 1;
        burst.Transform.Position =
            body.Position + way * Behind + Vector3.Cross(Vector3.UnitY, way) * (side * Aside) + Vector3.UnitY * (Above + _count % 3);
        burst.Carried = body.Velocity with { Y = 0 };
        burst.Play();
        _next = _time + ++_count * Pitch;
    }

    /// <summary>The winner, and the way on which the eye looks at him, once it does so from the front.</summary>
    private static (Body, Vector3)? Seen()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: { Kinematic: false } body } || Camera.Main is not { } eye)
            return null;
        var way = Maths.Normalise((body.Position - eye.Transform.Position) with { Y = 0 });
        return way.Z < 0 ? (body, way) : null;
    }
}
