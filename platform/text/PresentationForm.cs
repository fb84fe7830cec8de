namespace Stage;

/// <summary>What a ready-made form of Arabic letters stands for, in reading order, and which neighbours it joins.</summary>
internal sealed record PresentationForm(string Letters, bool JoinsBefore, bool JoinsAfter);
