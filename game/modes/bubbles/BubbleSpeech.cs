namespace Game;

/// <summary>The content of a speech bubble: some of the given pictures, each shown for a while.</summary>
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
