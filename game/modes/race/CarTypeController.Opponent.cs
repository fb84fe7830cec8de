namespace Game;

// Decides for the opponent: some time after the ground has changed, it usually switches to the vehicle that suits the ground.
public sealed partial class CarTypeController
{
    private const int LastLevelOfTwoKinds = 1;
    private const int LastLevelWithLead = 9;
    private const int MaxDraws = 5000;

    /// <summary>At the start of the race, the opponent believes that it is this many metres farther ahead than it really is.</summary>
    private const float Lead = 3.5f;

    /// <summary>
    /// The opponent overestimates its lead less and less during the race. If this value is 1, the error disappears at the end of the race.
    /// If it is 2, the error disappears halfway.
    /// </summary>
    private const float LeadFades = 1.33f;

    private const float ChanceWhenAhead = 0.25f;

    private Routine? _opponent;

    private void StartOpponent(bool itsNewChunk)
    {
        StopOpponent();
        _opponent = StartRoutine(OpponentRoutine(itsNewChunk), nameof(OpponentRoutine));
    }

    private void StopOpponent()
    {
        StopRoutine(_opponent);
        _opponent = null;
    }

    /// <param name="itsNewChunk">True when the ground has changed, false at the start of the race.</param>
    public IEnumerator OpponentRoutine(bool itsNewChunk)
    {
        if (!IsGame)
            yield break;
        yield return Wait.Seconds(ReactionTime(itsNewChunk));
        while (IsGame)
            yield return Wait.Seconds(Decide());
    }

    private float ReactionTime(bool itsNewChunk)
    {
        var isEasy = CurrentLevel <= LastLevelOfTwoKinds;
        var isHard = CurrentLevel > LastLevelWithLead;
        if (!itsNewChunk)
            return Chance.Range(2.5f, 5f) * (isEasy ? 0.5f : isHard ? 1.25f : 1);
        return isEasy ? Chance.Range(0.7f, 1.875f) : Chance.Range(0.35f, 1.25f) * (isHard ? 0.75f : 1);
    }

    /// <returns>Seconds until the opponent's next decision.</returns>
    private float Decide()
    {
        var best = track!.GetCurrentBestCar(forOpponent: true);
        return OpponentAvailableCarTypes.Length == 2 ? DecideOfTwo(best) : DecideOfMany(best);
    }

    private float DecideOfTwo(CarTypeEnum best)
    {
        if (OpponentCurrentCar!.WorldPosition.X < CurrentCar!.WorldPosition.X)
        {
            ChangeOpponentCar(best, force: false);
            return Chance.Range(0.5f, 1.5f);
        }
        var other = OpponentAvailableCarTypes[0] == OpponentCurrentCarType ? 1 : 0;
        ChangeOpponentCar(OpponentAvailableCarTypes[other], force: false);
        return Chance.Range(1.5f, 3f);
    }

    private float DecideOfMany(CarTypeEnum best)
    {
        var believed = OpponentCurrentCar!.WorldPosition.X;
        if (CurrentLevel <= LastLevelWithLead)
        {
            var gone = (track!.CurrentPosition.X - track.StartLevelPos.X) / (track.EndLevelPos.X - track.StartLevelPos.X) * LeadFades;
            believed += Lead * (1 - Maths.Clamp01(gone));
        }
        var type = GetRandomOpponentCarType(believed < CurrentCar!.WorldPosition.X ? 1 : ChanceWhenAhead, best);
        ChangeOpponentCar(type, force: false);
        var isHard = CurrentLevel > LastLevelWithLead;
        return type == best
            ? Chance.Range(3.5f, 6f) * (isHard ? 1.25f : 1)
            : Chance.Range(0.75f, 2.5f) * (isHard ? 0.75f : 1);
    }

    public CarTypeEnum GetRandomOpponentCarType(float chanceToBest_0_1, CarTypeEnum bestTypeEnum)
    {
        if (chanceToBest_0_1 >= 1 || OpponentAvailableCarTypes.Length == 0 || Chance.Value < chanceToBest_0_1)
            return bestTypeEnum;
        var drawn = bestTypeEnum;
        for (var i = 0; i < MaxDraws && drawn == bestTypeEnum; i++)
            drawn = OpponentAvailableCarTypes[Chance.Range(0, OpponentAvailableCarTypes.Length)];
        return drawn;
    }
}
