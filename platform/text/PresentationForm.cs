namespace Stage;

/// <summary>The letters that an Arabic presentation form represents, in reading order, and the sides on which it joins others.</summary>
internal sealed record PresentationForm(string Letters, bool JoinsBefore, bool JoinsAfter);
