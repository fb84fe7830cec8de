namespace GameContent;

/// <summary>A wall of pads that gives way to a hard blow and swings back, in a cloud of its stuffing. Who came so far is paid for it.</summary>
internal sealed class YieldingWall : Component
{
    /// <summary>Metres a second.</summary>
    private const float Hard = 25;

    private const int Points = 50;
    private const float Lean = 24;
    private const float Swing = 12;
    private const float Calm = 2.6f;

    public Transform pads = null!;
    public ParticleSystem[] stuffing = [];

    private float _since = -1;

    protected override void ContactBegan(Contact contact)
    {
        if (_since >= 0 || !GameManager.inGameplay || Math.Abs(contact.RelativeVelocity.Z) < Hard || contact.Points.Length == 0
            || contact.Other.Above<RearWheelDrive>() is null)
            return;
        _since = 0;
        var at = contact.Points[0].Position;
        foreach (var cloud in stuffing)
        {
            cloud.Transform.Position = at + new Vector3(0, 1, -2);
            cloud.Play();
        }
        PointsManager.Instance?.ShowHitNotification(at, Points, true, Object);
    }

    protected override void FrameStep()
    {
        if (_since < 0)
            return;
        _since += Time.Delta;
        pads.LocalEuler = new Vector3(Lean * MathF.Exp(-Calm * _since) * MathF.Sin(Swing * _since), 0, 0);
    }
}
