using Game;

namespace Bench;

/// <summary>Steers as most people do: sees where the vehicle was a moment ago, moves the finger a little, and looks again.</summary>
internal sealed class LateHand(Func<RearWheelDrive, float> aim)
{
    // Looks, of which there are ten a second.
    private const int Late = 3;
    private const int Pause = 3;

    /// <summary>Metres behind the ramp: before that one sees the vehicle from the front.</summary>
    private const float Behind = 30;

    // Metres beside what is aimed at.
    private const float Near = 1.5f;
    private const float Far = 4;

    // Pixels of a move.
    private const float Little = 40;
    private const float Much = 80;

    private readonly Queue<float> _seen = [];
    private float _finger;
    private int _wait;

    /// <returns>Metres from the middle at which the finger is.</returns>
    public float Look(RearWheelDrive vehicle)
    {
        if (vehicle.Rigid.Position.Z < Behind)
        {
            _seen.Clear();
            return _finger = _wait = 0;
        }
        _seen.Enqueue(aim(vehicle) - vehicle.Rigid.Position.X);
        if (_seen.Count <= Late)
            return _finger;
        var left = _seen.Dequeue();
        if (--_wait > 0 || Math.Abs(left) < Near)
            return _finger;
        _wait = Pause;
        _finger += Math.Sign(left) * (Math.Abs(left) < Far ? Little : Much) / SkilledHand.PixelsForMetre;
        return _finger;
    }
}
