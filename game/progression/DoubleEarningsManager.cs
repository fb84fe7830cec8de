namespace Game;

/// <summary>A while in which every run pays double or triple.</summary>
public class DoubleEarningsManager : Component
{
    private static DoubleEarningsManager? _instance;

    public static DoubleEarningsManager? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>0 doubles, 1 triples.</summary>
    public int multiplierValue { get; protected set; }

    public bool DoubleEarningsIsOn() => false;
}
