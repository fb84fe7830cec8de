namespace Stage;

/// <summary>Buttons for testers, drawn by components in their screen pass. Points count from the upper left corner.</summary>
public static class ScreenButtons
{
    /// <summary>Draws the button; true in the pass in which it is clicked.</summary>
    public static bool Button(float x, float y, float width, float height, string text) => false;

    /// <summary>The last pass drew a button there.</summary>
    internal static bool Covers(Vector2 point) => false;
}
