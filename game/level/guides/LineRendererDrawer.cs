namespace Game;

/// <summary>A line down the middle of the slope. Its colour shows how far the vehicle is from the middle.</summary>
public sealed class LineRendererDrawer : SelectedCarListener
{
    /// <summary>The line to draw. If none is set, the one on this object.</summary>
    public LineRenderer? line;

    /// <summary>A point of the line is left out if the simplified line passes within this distance of it, in metres.</summary>
    public float simplifyTolerance = 0.5f;
    public Transform? startTransPos;
    public Transform? endTransPos;

    /// <summary>Whether the points of the line are relative to this object.</summary>
    public bool addThisObjectPos;

    /// <summary>Offset that alternates along the line: subtracted from the first point, added to the second, and so on.</summary>
    public Vector3 fixPosOffset = new(0, 0.01f, 0);

    public int linePoints = 50;

    /// <summary>Height of the line relative to its start in metres, depending on the position along the line (0 to 1).</summary>
    public Curve lineHeightCurve = Curve.EaseInOut(0, 0, 1, -150);
    public bool useMaterialColor = true;
    public bool useTintColor;

    /// <summary>The vehicle's distance from the middle at which the line has fully changed to the warning colour.</summary>
    public float correctTolerance = 5;

    public Color correctColor = Color.Green;
    public Color wrongColor = Color.Red;

    private Material? material;
    private int materialTintID;
    private Transform? vehicle;

    protected override void OnFirstFrame()
    {
        TakeOwnLine();
        Enabled = false;
        base.OnFirstFrame();
    }

    private void TakeOwnLine()
    {
        if (line == null)
            line = Get<LineRenderer>();
    }

    /// <summary>Calculates the line between the start and end markers. Called while levels are built.</summary>
    public void Calculate()
    {
        TakeOwnLine();
        if (line == null || startTransPos == null || endTransPos == null || linePoints < 2)
            return;
        var start = startTransPos.Position;
        if (addThisObjectPos)
            start += Transform.Position;
        var distance = endTransPos.Position.Z - startTransPos.Position.Z;
        var points = new Vector3[linePoints];
        for (var i = 0; i < points.Length; i++)
        {
            var t = i / (linePoints - 1f);
            points[i] = start + new Vector3(0, lineHeightCurve.At(t), t * distance) + (i % 2 == 1 ? fixPosOffset : -fixPosOffset);
        }
        line.InWorld = true;
        line.SetPoints(points);
    }

    public void Simplify() => line.OrNone()?.Simplify(simplifyTolerance);

    public override void SelectedCar(CarSettings car)
    {
        vehicle = CurrentCar?.Transform;
        if (!useMaterialColor || line == null || line.SharedMaterial is not { } shared)
            return;
        if (material == null)
            line.SharedMaterial = material = new Material(shared);
        materialTintID = Material.PropertyId(useTintColor ? "_TintColor" : "_Color");
        Enabled = true;
    }

    protected override void FrameStep()
    {
        if (vehicle != null)
            material!.SetColor(materialTintID, Color.Lerp(correctColor, wrongColor, Math.Abs(vehicle.Position.X / correctTolerance)));
    }
}
