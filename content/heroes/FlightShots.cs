namespace GameContent;

/// <summary>How the camera sees a hero who flies.</summary>
internal sealed record FlightShots(Shot Behind)
{
    /// <summary>Before he sets out, from near, with the whole way to what he will fly to beside him.</summary>
    public Shot Waiting { get; init; } = new(new(-0.62f, 1.9f, -3.3f), new(-0.6f, 0.5f, 1.6f), 68, -2);

    /// <summary>While he runs; none: as in the air.</summary>
    public Shot? Run { get; init; }

    /// <summary>His first steps, from the front; none: as the rest of the run.</summary>
    public Shot? Running { get; init; }

    /// <summary>Off the edge, from the front.</summary>
    public Shot Leap { get; init; } = new(new(0.65f, -0.3f, 2.5f), new(0.05f, 0.05f, 0), 64, -8);

    /// <summary>Degrees: how he lies in the air then.</summary>
    public Vector3 Leaping { get; init; } = new(-30, -20, 24);

    /// <summary>When he has touched something: low and near, with what he has missed above him.</summary>
    public Shot Fallen { get; init; } = new(new(0.6f, 1.2f, -4), new(-0.1f, 0.95f, 3), 62, 3);

    /// <summary>
    /// Degrees that he is below the middle of the picture at most then: who slides down a slope stays above the distance.
    /// </summary>
    public float LowestFallen { get; init; } = 11.5f;

    /// <summary>Degrees by which the picture leans into a curve, for each metre a second that he flies aside.</summary>
    public float Lean { get; init; }

    /// <summary>
    /// Degrees by which he is seen to hold himself more upright than he flies, to lean to the right, to rock from side to side,
    /// and to be turned to the right: wings are thin, and all of them is to be seen.
    /// </summary>
    public (float Upright, float Leaning, float Rocking, float Turned) Shown { get; init; }

    /// <summary>
    /// Metres above a slope that the camera stays at least: behind who flies low down a mountain, the ground is higher than he
    /// is. 0: it looks down from far above anyway.
    /// </summary>
    public float Clear { get; init; }
}
