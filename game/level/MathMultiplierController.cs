namespace Game;

/// <summary>The mode of walls that multiply.</summary>
public class MathMultiplierController : BehaviourSingleton<MathMultiplierController>;
