namespace GameContent;

/// <summary>Where the wheels of a vehicle stand and how they are sprung. Heights are those of the resting vehicle.</summary>
internal sealed record WheelSetUp
{
    public float Radius { get; init; } = 0.4f;

    public float Width { get; init; } = 0.3f;

    /// <summary>From wheel to wheel of an axle.</summary>
    public float Track { get; init; } = 1.56f;

    public float FrontZ { get; init; } = 1.25f;

    public float RearZ { get; init; } = -1.25f;

    /// <summary>The whole way of a spring; the vehicle rests in its middle.</summary>
    public float Travel { get; init; } = 0.35f;
}
