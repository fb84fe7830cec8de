namespace GameContent;

/// <summary>He tumbles head down beside the winner.</summary>
internal sealed class Upended : BeatenVillain
{
    /// <summary>Metres to the right of the winner, and beyond him, as the player sees both.</summary>
    private const float Aside = 1.25f, Beyond = 0.7f;

    /// <summary>Metres above the winner's feet: the sky over both is filled.</summary>
    private const float High = 1.05f;

    /// <summary>Degrees from upright: he does not stand still.</summary>
    private const float Tilt = -12;

    protected override Vector3 Beside(Vector3 winner, Vector3 eye, Vector3 from)
    {
        var away = Maths.Normalise((winner - eye) with { Y = 0 });
        Transform.Rotation = Maths.LookRotation(-away) * Maths.FromEuler(0, 0, Tilt);
        return winner + Aside * new Vector3(away.Z, 0, -away.X) + Beyond * away + High * Vector3.UnitY;
    }
}
