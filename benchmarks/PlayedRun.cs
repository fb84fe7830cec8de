using System.Globalization;

namespace Bench;

/// <summary>The results of one run.</summary>
internal sealed class PlayedRun
{
    public int Level;
    public string Vehicle = "";
    public int Bought;
    public int Engine;
    public int Boost;
    public int Income;
    public string JumpSpeed = "";

    /// <summary>Speed shortly after the vehicle has left the ramp, in metres per second. The game shows this speed to the player.</summary>
    public float TakeOff;

    public string Landed = "";
    public string Distance = "";

    /// <summary>Distance from the ramp to the target, in metres.</summary>
    public float Target;
    public int Hits;
    public string Reason = "none";
    public bool Won;
    public string Reward = "0";

    /// <summary>Time from the start of the run to the result, in seconds.</summary>
    public double Seconds;

    /// <summary>Time from the start of the run to take-off, in seconds.</summary>
    public double Ramp;

    /// <summary>Time from the vehicle's stop until the reward can be collected, in seconds.</summary>
    public double Waiting;

    public override string ToString() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"level={Level} {Vehicle} bought={Bought} engine={Engine} boost={Boost} income={Income} jump={JumpSpeed} landed={Landed} distance={Distance} hits={Hits} {Reason} won={Won} reward={Reward} seconds={Seconds:0}"
        );
}
