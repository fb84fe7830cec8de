namespace GameContent;

/// <summary>
/// Moves a shot while the result screen opens, so that its subject appears in the free area just above the middle of the screen.
/// </summary>
internal sealed class PageFraming
{
    private const float BlendRate = 3;

    /// <summary>Whether the shot stays as it is until the dial of the result screen is visible.</summary>
    public bool awaitsDial;

    private float _blend;
    private float _withRider;

    /// <summary>Updates the framing. Must be called once per frame.</summary>
    public void Follow()
    {
        if (BoardManager.Instance?.CurrentBoardIs(Board.resultPage) != true || awaitsDial && Search.First<MultiplierIndicator>() is null)
            return;
        _blend = Maths.Lerp(_blend, 1, BlendRate * Time.RealDelta);
        _withRider = Maths.Lerp(_withRider, Search.First<RoofLanding>() is null ? 0 : 1, BlendRate * Time.RealDelta);
    }

    /// <summary>Blends between the value for a vehicle alone and the one for a vehicle with somebody on its roof.</summary>
    public float ByRider(float alone, float both) => Maths.Lerp(alone, both, _withRider);

    /// <param name="height">Height of the point at which the camera looks while the result screen is open.</param>
    /// <param name="reach">How many times farther away the camera is while the result screen is open.</param>
    public Shot Of(Shot shot, float height, float reach = 1) =>
        shot with
        {
            Position = shot.Position * Maths.Lerp(1, reach, _blend),
            Look = Vector3.Lerp(shot.Look, new Vector3(0, height, 0), _blend),
        };

    /// <summary>Blends between the value at the run's end and the one for the result screen.</summary>
    public float Toward(float alone, float paged) => Maths.Lerp(alone, paged, _blend);

    /// <summary>Factor by which the camera's distance will still grow while the result screen opens.</summary>
    public float StillToGo(float reach) => reach / Maths.Lerp(1, reach, _blend);

    /// <summary>Fades out a value that only counts until the result is shown.</summary>
    public float Left(float usual) => usual * (1 - _blend);
}
