namespace GameContent;

/// <summary>Lets the pieces of a torn paper target fly apart. The pieces don't collide with anything.</summary>
internal sealed class TornPaper : Component
{
    /// <summary>Speed at which the pieces of paper fly away from the middle, in metres per second.</summary>
    private const float OutwardSpeed = 20;

    /// <summary>Velocity that all pieces of paper get from the rider who tore the paper, in metres per second.</summary>
    private static readonly Vector3 ForwardVelocity = new(0, 3, 5);

    /// <summary>How fast the pieces spin, in degrees per second.</summary>
    private static readonly Vector3 Spin = new(150, 60, 40);

    /// <summary>In the slow motion of the hit, the pieces of paper move at least at this fraction of their real speed.</summary>
    private const float MinTimeScale = 0.5f;

    public Transform pieces = null!;

    private Vector3[] _speeds = [];

    public void Tear()
    {
        _speeds = Array.ConvertAll(
            pieces.Children,
            piece => ForwardVelocity + OutwardSpeed * Maths.Normalise(piece.LocalPosition + piece.Right + piece.Up)
        );
        Enabled = true;
    }

    protected override void FrameStep()
    {
        var time = Time.Delta == 0 ? 0 : Math.Max(Time.Delta, MinTimeScale * Time.RealDelta);
        for (var i = 0; i < _speeds.Length; i++)
        {
            var piece = pieces.Child(i);
            _speeds[i] += PhysicsWorld.Gravity * time;
            piece.SetPose(piece.Position + _speeds[i] * time, piece.Rotation * Maths.FromEuler(Spin * time));
        }
    }
}
