namespace GameContent;

/// <summary>What a rider wears, how he sits, and which animations he has.</summary>
internal sealed record RiderLook(Suit Suit, Vector3[] Pose, Action<ClipPlayer> AddClips)
{
    /// <summary>Whether the rider sits on a saddle instead of in a seat.</summary>
    public bool IsAstride { get; init; }

    /// <summary>
    /// Attaches clothes and other worn things to the rider's bones. It is called for the animated body and for the ragdoll.
    /// </summary>
    public Action<SceneBuilder, Transform[]>? Dress { get; init; }

    public static readonly RiderLook Driver = new(Suit.Racer, DriverPose.Sit, DriverClips.AddTo);

    public static readonly RiderLook Bather = Driver with { Pose = DriverPose.Bathe };
}
