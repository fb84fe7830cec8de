using System.Globalization;

namespace Bench;

/// <summary>What came of one run.</summary>
internal sealed class PlayedRun
{
    public int Level;
    public string Vehicle = "";
    public int Bought;
    public int Engine;
    public int Boost;
    public int Income;
    public string JumpSpeed = "";

    /// <summary>Metres a second, a little behind the ramp: what the player reads.</summary>
    public float TakeOff;

    public string Landed = "";
    public string Distance = "";

    /// <summary>Metres to the target.</summary>
    public float Target;
    public int Hits;
    public string Reason = "none";
    public bool Won;
    public string Reward = "0";

    /// <summary>From the start of the run to the result.</summary>
    public double Seconds;

    /// <summary>From the start to the jump.</summary>
    public double Ramp;

    /// <summary>From when nothing more happens to when the reward can be taken.</summary>
    public double Waiting;

    public override string ToString() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"level={Level} {Vehicle} bought={Bought} engine={Engine} boost={Boost} income={Income} jump={JumpSpeed} landed={Landed} distance={Distance} hits={Hits} {Reason} won={Won} reward={Reward} seconds={Seconds:0}"
        );
}
