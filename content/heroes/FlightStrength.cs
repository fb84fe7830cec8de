namespace GameContent;

/// <summary>
/// What upgrades make of a flight. In each level the strongest one just reaches the target: nobody buys himself beyond it.
/// </summary>
internal sealed class FlightStrength : Component
{
    // Forward and upward push in metres a second, each second, and how fast he sinks at the least.
    private static readonly (float Level, float Speed, float Lift, float Sink)[] Steps =
    [
        (0, 7, 16, 8),
        (2, 8.6f, 16.5f, 6.8f),
        (4, 10, 17, 5.6f),
        (7, 11.5f, 17.5f, 4.8f),
        (12, 13, 18, 4.2f),
        (20, 14.5f, 19, 3.7f),
        (40, 17, 20, 3),
    ];

    private const float PracticePerTry = 0.06f;
    private const int LastPractice = 11;

    /// <summary>Upgrades that the tries are worth which were lost: who buys nothing gets there, too, but late.</summary>
    private static readonly Curve OfTries = Curve.Lines((2, 0), (5, 3), (10, 8));

    /// <summary>The upgrade level that is enough here.</summary>
    public float enough;

    /// <summary>Steps that one upgrade goes. It does more where each of the two serves only one thing.</summary>
    public float worth = 1;

    /// <summary>How fast he flies, and how fast he sinks.</summary>
    public float pace = 1, sink = 1;

    /// <summary>
    /// The share of his speed that he has before anything was bought: where much can be done in the air, to do nothing leads half
    /// the way.
    /// </summary>
    public float untrained = 1;

    protected override void OnCreated()
    {
        if (CarParameterManager.Instance is not { } upgrades)
            return;
        upgrades.useFakeParametersFrom0To100Curve = false;
        upgrades.parameterSpeedAccelerationCurve = UpToEnough(step =>
            step.Speed * (step.Level == 0 ? untrained : 1) * pace * Practice * Hero.Mass
        );
        upgrades.parameterFlyingForceCurve = UpToEnough(static step => step.Lift * Hero.Mass);
        upgrades.parameterMaxUpVelocityCurve = UpToEnough(step => -step.Sink * sink);
        upgrades.UpdateCurrentCarParameters();
    }

    /// <summary>Who has lost a level flies a little faster each time: no two flights are alike.</summary>
    private static float Practice => 1 + PracticePerTry * Math.Min(GameManager.Instance?.AttemptsPerLevel ?? 0, LastPractice);

    private Curve UpToEnough(Func<(float Level, float Speed, float Lift, float Sink), float> value)
    {
        var whole = Curve.Lines(Array.ConvertAll(Steps, step => (step.Level / worth, value(step))));
        var learned = OfTries.At(GameManager.Instance?.AttemptsPerLevel ?? 0);
        return Curve.Lines([
            .. Steps.Where(step => step.Level < enough * worth).Select(step => (step.Level / worth - learned, value(step))),
            (enough - learned, whole.At(enough)),
        ]);
    }
}
