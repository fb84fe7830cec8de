namespace Game;

/// <summary>A row of walls with calculations, such as "+5", that change the player's number. Only one wall per row counts.</summary>
public sealed class MathWallRow : Component
{
    private bool isInited;
    private bool isTriggered;
    private Action<MathMultiplierController.MathActionParams>? mathActionMethod;

    public MathWall[] walls { get; private set; } = [];

    public void Init(Action<MathMultiplierController.MathActionParams> handler)
    {
        if (isInited)
            return;
        isInited = true;
        mathActionMethod = handler;
        walls = [.. AllBelow<MathWall>(inactive: true)];
        foreach (var wall in walls)
            wall.Init(DoMath);
    }

    /// <summary>
    /// Applies the calculation of the wall nearest to the vehicle, even if the vehicle touched another wall first.
    /// </summary>
    public void DoMath(MathMultiplierController.MathActionParams sum, Transform entered)
    {
        if (isTriggered)
            return;
        isTriggered = true;
        var best = float.PositiveInfinity;
        foreach (var wall in walls)
        {
            var distance = Vector3.Distance(wall.Pos, entered.Position);
            if (distance >= best || wall.mathActionParams is not { } own)
                continue;
            best = distance;
            sum = own;
        }
        mathActionMethod?.Invoke(sum);
        Object.SetActive(false);
    }
}
