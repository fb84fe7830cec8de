namespace Game;

/// <summary>What a bubble says: a few of the pictures, each for a while.</summary>
/// <param name="IncreasingInterval">Whether the pauses of a looped speech get longer and longer.</param>
public sealed record BubbleSpeech(
    string[] Emoji,
    int Min,
    int Max,
    float DurationMin,
    float DurationMax,
    bool IncreasingInterval,
    bool Loop
);
