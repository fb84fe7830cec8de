using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;
using static Game.UiTexts;

namespace Game;

// The part of the points manager that counts rolls and flips in every frame of the flight, and measures how long the vehicle flies or
// drifts.
public sealed partial class PointsManager
{
    private const float value360f = 360;

    private static readonly EditionSet SilentHits = new(Balls, Helvoro);

    // Angles that the vehicle has turned in each direction, in degrees
    private float _right;
    private float _left;
    private float _front;
    private float _back;

    protected override void FrameStep()
    {
        if (targetRigid == null || targetParent == null)
            return;
        if (IsOn(PointsType.barrelRolls))
        {
            var turn = targetParent.DirectionToLocal(targetRigid.Spin) * (Maths.ToDegrees * Time.Delta);
            Add(turn.Z, ref _left, ref _right);
            Add(turn.X, ref _front, ref _back);
        }
        if (drifting)
            CountPhase();
        if (GameManager.liveOps)
            return;
        // All tricks are counted before any is reset, so that a reset takes effect only in the next frame.
        var rolls = Turns(_right) + Turns(_left);
        var frontFlips = Turns(_front);
        var backFlips = Turns(_back);
        if (Changes(PointsType.barrelRolls, rolls))
            _front = _back = 0;
        if (Changes(PointsType.frontFlips, frontFlips))
            _right = _left = 0;
        if (Changes(PointsType.backFlips, backFlips))
            _right = _left = 0;
    }

    /// <summary>Adds degrees to the current roll. For vehicles that roll only in their animation and not in the physics.</summary>
    public void AddRoll(float degrees) => Add(degrees, ref _left, ref _right);

    private static void Add(float turn, ref float forward, ref float backward)
    {
        if (turn > 0)
            forward += turn;
        else
            backward -= turn;
    }

    private static int Turns(float degrees) => Maths.Round(degrees / value360f);

    private bool Changes(PointsType type, int count)
    {
        if (currentPoints[(int)type] == count)
            return false;
        currentPoints[(int)type] = count;
        ShowPointsNotification(type, Amount.Round(Factor(type)));
        return true;
    }

    private void CountPhase()
    {
        currentDriftPoints += Time.Delta * driftPointsMultiuplier;
        if (currentDriftPoints <= driftPointsThreshold)
            return;
        ShowDriftNotification();
        var coins = Amount.Round(currentDriftPoints * Factor(TimedType));
        if (coins == _shownPhase)
            return;
        _shownPhase = coins;
        SetText(driftNotificationTxtValue, Written(coins));
    }
}
