/*
 * Redraws a sagging line between two moving transforms in LateStep. Its object needs a
 * LineRenderer when OnCreated runs, and both ends must be set before the first step.
 */
namespace GameContent;

/// <summary>A slack cable between two objects.</summary>
internal sealed class Cable : Component
{
    private const int Points = 14;

    public Transform from = null!;
    public Transform to = null!;

    private LineRenderer _line = null!;

    protected override void OnCreated()
    {
        _line = Get<LineRenderer>()!;
        _line.Count = Points;
    }

    protected override void LateStep()
    {
        var start = from.Position;
        var end = to.Position;
        var slack = new Vector3(1.6f, -0.4f, 0.4f);
        for (var i = 0; i < Points; i++)
        {
            var share = i / (Points - 1f);
            // The factor is 0 at both ends and 1 halfway, so the line meets its ends exactly and
            // bulges by slack in between.
            _line[i] = Vector3.Lerp(start, end, share) + slack * (4 * share * (1 - share));
        }
    }
}
