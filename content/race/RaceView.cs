namespace GameContent;

/// <summary>
/// Keeps the opponent in the picture: the further it falls back or flies aside, the more the camera looks back and away.
/// Behind the line it goes around the one who has arrived, until it sees his face before the gate and the people.
/// </summary>
internal sealed class RaceView : Component
{
    /// <summary>Degrees around who has arrived, until the eye is over the road before him, and the seconds until there.</summary>
    private const float FaceTurn = -78, Turning = 0.8f;

    // Degrees by which the eye looks down, while he rolls and beside the page of the result: from higher up there is much ground
    // before him.
    private const float Level = -9, Low = 7;

    /// <summary>Height below which the next piece of the track would hide a loser's face: the eye stays beside him.</summary>
    private const float Sunk = -1;

    // Metres above him that the eye looks at, and to him, at the same times.
    private const float Above = 2.7f, BelowPage = 0.15f;
    private const float Close = 9.2f, BesidePage = 12.5f;

    /// <summary>Seconds that he is seen alone, unless a finger calls the page sooner.</summary>
    private const float Rolling = 1.1f;

    /// <summary>Of the way from the player to the opponent.</summary>
    private const float Share = 0.44f;

    /// <summary>Who waits rears up, and is seen more from the side.</summary>
    private static readonly Vector3 WaitingView = new(5, 45, -6);

    /// <summary>Seconds in which the eye goes behind him from there.</summary>
    private const float SettingOut = 0.9f;

    public CameraFollow? follow;
    public OpponentLane? lane;

    private readonly PageFraming _page = new();
    private readonly OpenSight _sight = new();
    private bool _races, _isSunk;
    private float _around, _setOut;
    private float _rolled;
    private Transform? _coins;

    protected override void FrameStep()
    {
        if (follow == null)
            return;
        if (CarTypeController.Instance is not { IsGame: true, CurrentCar: { } car })
        {
            if (_races)
                GoAround(follow);
            else if (CarTypeController.Instance is { CurrentCar: not null })
            {
                follow.Transform.Rotation = Maths.FromEuler(WaitingView);
                follow.SetTargetDelta(Waiting(OpponentLane.Behind), deltaSpeed: 0, now: false);
            }
            return;
        }
        _races = true;
        _isSunk = car.WorldPosition.Y < Sunk;
        _setOut = Math.Min(_setOut + Time.Delta / SettingOut, 1);
        follow.Transform.Rotation = Maths.FromEuler(Maths.Lerp(WaitingView, RaceScene.View, Maths.Soften(_setOut)));
        follow.SetTargetDelta(Racing(OpponentLane.Behind, lane.OrNone()?.InAir ?? 0), deltaSpeed: 6, now: false);
    }

    private void GoAround(CameraFollow eye)
    {
        _rolled += Time.RealDelta;
        if (_rolled > Rolling || MatchRaceResultScreen.Instance is { panelAnims: [{ show: true }, ..] })
            _page.Follow();
        _around = Math.Min(_around + Time.RealDelta / Turning, 1);
        var part = Maths.Soften(_around);
        var isBeside = _isSunk && CarTypeController.Instance is { ItsVictory: false };
        var view = Maths.Lerp(
            RaceScene.View,
            isBeside ? RaceScene.View with { Y = 0 } : new Vector3(Low + _page.Left(Level - Low), FaceTurn, 0),
            part
        );
        eye.Transform.Rotation = Maths.FromEuler(view);
        // What he has earned is read from before him, too.
        if (_coins == null)
            _coins = Search.First<CoinsPerfect>()?.coinsContent;
        _coins.OrNone()?.Rotation = eye.Transform.Rotation;
        // He is still fast: an eye that lagged behind its turn would lose him.
        eye.smoothDamp3D = new Vector3(0.03f);
        eye.SetTargetDelta(
            RaceScene.Seen(
                Maths.Lerp(17, BesidePage + _page.Left(Close - BesidePage), part),
                ahead: 0,
                up: BelowPage + _page.Left(Above - BelowPage),
                view
            ),
            deltaSpeed: 0,
            now: true
        );
        // Who has lost stops anywhere, also behind a log.
        if (eye.target.OrNone() is { } car)
            _sight.Clear(eye.Transform.Position, car);
    }

    /// <param name="behind">Metres that the opponent is seen behind.</param>
    public static Vector3 Waiting(float behind) =>
        RaceScene.Seen(from: 15.2f, ahead: 0.4f, up: AboveVehicles.AreShown ? 0.7f : 2.3f, WaitingView) + Between(behind, 0);

    public static Vector3 Racing(float behind, float inAir) =>
        RaceScene.Seen(from: 15.7f + 5 * inAir, ahead: 0, up: 2.6f) + Between(behind, inAir);

    /// <summary>From the player to what is in the middle of the picture: both are whole in it.</summary>
    private static Vector3 Between(float behind, float inAir) => new Vector3(-behind, 0, OpponentLane.Aside(inAir)) * Share;
}
