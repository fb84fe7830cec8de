namespace GameContent;

/// <summary>The shots that the camera uses for a hero, and his pose in them.</summary>
internal sealed record FlightShots(Shot Behind)
{
    /// <summary>
    /// The shot before the start: close to the hero, with the whole course to the target beside him.
    /// </summary>
    public Shot Waiting { get; init; } = new(new(-0.62f, 1.9f, -3.3f), new(-0.6f, 0.5f, 1.6f), 68, -2);

    /// <summary>The shot of a run-up, from behind. If null, the camera uses the same shot as in the air.</summary>
    public Shot? RunUp { get; init; }

    /// <summary>
    /// The shot of the first steps of a run-up, from the front. If null, the camera uses the same shot as for the rest of the run-up.
    /// </summary>
    public Shot? RunUpStart { get; init; }

    /// <summary>The shot of the jump off the edge, from the front.</summary>
    public Shot Jump { get; init; } = new(new(0.65f, -0.3f, 2.5f), new(0.05f, 0.05f, 0), 64, -8);

    /// <summary>Rotation of the hero in the shot of his jump, in degrees.</summary>
    public Vector3 JumpRotation { get; init; } = new(-30, -20, 24);

    /// <summary>The shot after a crash: low and close, with the missed target above the hero.</summary>
    public Shot Fallen { get; init; } = new(new(0.6f, 1.2f, -4), new(-0.1f, 0.95f, 3), 62, 3);

    /// <summary>
    /// Largest angle of a fallen hero below the middle of the frame, in degrees. Any lower, he would cover the
    /// distance sign when he slides down a slope.
    /// </summary>
    public float FallenLowestInFrame { get; init; } = 11.5f;

    /// <summary>Roll of the camera in a curve, in degrees for each metre per second of sideways speed.</summary>
    public float RollPerSpeed { get; init; }

    /// <summary>
    /// Rotates the hero's figure, in degrees, so that his wings are visible. Straight from behind, they would be thin lines. He is drawn
    /// more upright, leans to the right, rocks from side to side and is turned to the right.
    /// </summary>
    public (float Upright, float Leaning, float Rocking, float Turned) FigureRotation { get; init; }

    /// <summary>
    /// Minimum height of the camera above the ground, in metres. Behind a hero who flies close to a mountain slope, the ground is higher
    /// than he is. 0 for heroes who always fly far above the ground.
    /// </summary>
    public float SlopeClearance { get; init; }
}
