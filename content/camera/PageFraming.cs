namespace GameContent;

/// <summary>
/// While the result of a run is shown, who it is about stands in the gap that the page leaves, right above the picture's middle.
/// </summary>
internal sealed class PageFraming
{
    private const float Rate = 3;

    /// <summary>Whatever the words say, nothing moves before the dial is there.</summary>
    public bool awaitsDial;

    private float _part;
    private float _rider;

    /// <summary>Each frame.</summary>
    public void Follow()
    {
        if (BoardManager.Instance?.CurrentBoardIs(Board.resultPage) != true || awaitsDial && Search.First<MultiplierIndicator>() is null)
            return;
        _part = Maths.Lerp(_part, 1, Rate * Time.RealDelta);
        _rider = Maths.Lerp(_rider, Search.First<RoofLanding>() is null ? 0 : 1, Rate * Time.RealDelta);
    }

    /// <summary>Between what suits a vehicle alone and what suits one with somebody on its roof.</summary>
    public float ByRider(float alone, float both) => Maths.Lerp(alone, both, _rider);

    /// <param name="height">That the eye looks at then.</param>
    /// <param name="reach">How much farther away it is.</param>
    public Shot Of(Shot shot, float height, float reach = 1) =>
        shot with { Eye = shot.Eye * Maths.Lerp(1, reach, _part), Look = Vector3.Lerp(shot.Look, new Vector3(0, height, 0), _part) };

    /// <summary>Between what suits the run's end alone and what suits the page.</summary>
    public float Toward(float alone, float paged) => Maths.Lerp(alone, paged, _part);

    /// <summary>How much farther away than now the eye will be in the end.</summary>
    public float StillToGo(float reach) => reach / Maths.Lerp(1, reach, _part);

    /// <summary>Of what else is to be in the picture.</summary>
    public float Left(float usual) => usual * (1 - _part);
}
