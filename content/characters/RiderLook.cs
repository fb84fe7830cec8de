namespace GameContent;

/// <summary>What somebody in a vehicle wears, how he sits there and what he does meanwhile.</summary>
internal sealed record RiderLook(Suit Suit, Vector3[] Pose, Action<ClipPlayer> AddClips)
{
    /// <summary>On a saddle, not in a seat.</summary>
    public bool IsAstride { get; init; }

    /// <summary>Hangs things on the bones of each of his two bodies.</summary>
    public Action<SceneBuilder, Transform[]>? Dress { get; init; }

    public static readonly RiderLook Driver = new(Suit.Racer, DriverPose.Sit, DriverClips.AddTo);

    public static readonly RiderLook Bather = Driver with { Pose = DriverPose.Bathe };
}
