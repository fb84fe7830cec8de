namespace Stage;

/// <summary>The finger of tests and scripts. Points are screen units from the lower left; the frame's snapshot takes it over.</summary>
public sealed class ScriptedPointer
{
    public Vector2 Position { get; private set; }

    public bool IsDown { get; private set; }

    /// <summary>Went down since the last snapshot, even if it is up again.</summary>
    internal bool WentDown { get; set; }

    public void Down(float x, float y)
    {
        Position = new Vector2(x, y);
        IsDown = true;
        WentDown = true;
    }

    public void Move(float x, float y) => Position = new Vector2(x, y);

    public void Up() => IsDown = false;
}
