namespace GameContent;

/// <summary>What somebody has jumped through flies apart around him. It is only seen so, and touches nothing.</summary>
internal sealed class TornPaper : Component
{
    // Metres a second: from the middle, and ahead and up with whoever has torn it.
    private const float Apart = 20;
    private static readonly Vector3 Along = new(0, 3, 5);

    /// <summary>Degrees a second.</summary>
    private static readonly Vector3 Spin = new(150, 60, 40);

    /// <summary>In the slow picture of the hit it flies nearly as fast as ever: a share of time.</summary>
    private const float Steady = 0.5f;

    public Transform pieces = null!;

    private Vector3[] _speeds = [];

    public void Tear()
    {
        _speeds = Array.ConvertAll(pieces.Children, piece => Along + Apart * Maths.Normalise(piece.LocalPosition + piece.Right + piece.Up));
        Enabled = true;
    }

    protected override void FrameStep()
    {
        var time = Time.Delta == 0 ? 0 : Math.Max(Time.Delta, Steady * Time.RealDelta);
        for (var i = 0; i < _speeds.Length; i++)
        {
            var piece = pieces.Child(i);
            _speeds[i] += PhysicsWorld.Gravity * time;
            piece.SetPose(piece.Position + _speeds[i] * time, piece.Rotation * Maths.FromEuler(Spin * time));
        }
    }
}
