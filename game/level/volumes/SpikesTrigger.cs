namespace Game;

/// <summary>A volume of spikes, which ends the run itself.</summary>
public class SpikesTrigger : Component
{
    public static bool IsOnSpikes { get; protected set; }
}
