using Game;

namespace Bench;

/// <summary>Steers like an average player: reacts with a delay, moves the finger a little, and looks again.</summary>
internal sealed class AverageHand(Func<RearWheelDrive, float> aim)
{
    /// <summary>The player's reaction time, in looks at the screen. He looks ten times a second.</summary>
    private const int ReactionLooks = 3;

    /// <summary>Number of looks at the screen, ten per second, from one movement of the finger to the next.</summary>
    private const int LooksBetweenMoves = 3;

    /// <summary>
    /// Steering starts when the vehicle is this far past the ramp, in metres. Until then, the camera shows the vehicle from the front.
    /// </summary>
    private const float SteeringStart = 30;

    /// <summary>The player doesn't steer while the vehicle is this close to where it should be, in metres to the side.</summary>
    private const float CloseEnough = 1.5f;

    /// <summary>
    /// The player moves the finger farther when the vehicle is more than this far from where it should be, in metres to the side.
    /// </summary>
    private const float FarOff = 4;

    /// <summary>Length of a small movement of the finger, in pixels.</summary>
    private const float SmallMove = 40;

    /// <summary>Length of a large movement of the finger, in pixels.</summary>
    private const float LargeMove = 80;

    private readonly Queue<float> _seen = [];
    private float _finger;
    private int _wait;

    /// <returns>The sideways position to which the finger steers, in metres from the middle of the course.</returns>
    public float Look(RearWheelDrive vehicle)
    {
        if (vehicle.Rigid.Position.Z < SteeringStart)
        {
            _seen.Clear();
            return _finger = _wait = 0;
        }
        _seen.Enqueue(aim(vehicle) - vehicle.Rigid.Position.X);
        if (_seen.Count <= ReactionLooks)
            return _finger;
        var left = _seen.Dequeue();
        if (--_wait > 0 || Math.Abs(left) < CloseEnough)
            return _finger;
        _wait = LooksBetweenMoves;
        _finger += Math.Sign(left) * (Math.Abs(left) < FarOff ? SmallMove : LargeMove) / SkilledHand.PixelsForMetre;
        return _finger;
    }
}
