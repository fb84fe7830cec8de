namespace GameContent;

/// <summary>What the eye has to stay above as it comes after somebody who is thrown: it rises softly over what comes.</summary>
internal sealed class EyeFloor
{
    /// <summary>Metres of the eye above the ground, and how soon it rises over a step.</summary>
    private const float Clear = 0.9f, Rate = 7;

    /// <summary>Metres above the eye from which the ground below it is looked for.</summary>
    private const float Over = 5;

    /// <summary>Up to there it is as high as this: the eye does not go down through what he was thrown from.</summary>
    public float edge = float.NegativeInfinity, platform;

    private readonly Surroundings _around = new();
    private bool _follows;

    /// <summary>Metres, in the world.</summary>
    public float High { get; private set; }

    /// <summary>What is looked at of somebody whose middle is there.</summary>
    public Vector3 Middle(Vector3 at) => at with { Y = at.Y + PairShot.Over(at.Y - Ground(at + Vector3.UnitY)) };

    /// <summary>Each frame.</summary>
    public void Follow(Vector3 eye)
    {
        var high = eye.Z < edge ? platform : Ground(eye + Over * Vector3.UnitY) + Clear;
        High = _follows ? Maths.Lerp(High, high, Maths.Clamp01(Rate * Time.Delta)) : high;
        _follows = true;
    }

    private float Ground(Vector3 place) => Math.Max(_around.GroundBelow(place), 0);
}
