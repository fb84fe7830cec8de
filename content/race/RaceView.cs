namespace GameContent;

/// <summary>
/// Keeps the opponent in the frame: the farther the opponent falls back or flies to the side, the more the camera looks back and moves
/// away. Behind the finish line, the camera moves around the player's vehicle to show its front.
/// </summary>
internal sealed class RaceView : Component
{
    /// <summary>Angle by which the camera moves around the vehicle after the race, in degrees.</summary>
    private const float FinishYaw = -78;

    /// <summary>Time in which the camera moves around the vehicle after the race, in seconds.</summary>
    private const float FinishTurnTime = 0.8f;

    /// <summary>Downward angle of the camera while the vehicle rolls out after the race, in degrees.</summary>
    private const float RollOutPitch = -9;

    /// <summary>Downward angle of the camera while the result is shown, in degrees.</summary>
    private const float ResultPitch = 7;

    /// <summary>
    /// If the loser's vehicle is lower than this, in metres, the next section of the track would hide its front. The camera then stays
    /// beside the vehicle.
    /// </summary>
    private const float SunkHeight = -1;

    /// <summary>Height of the point that the camera looks at while the vehicle rolls out after the race, in metres.</summary>
    private const float RollOutLookHeight = 2.7f;

    /// <summary>Height of the point that the camera looks at while the result is shown, in metres.</summary>
    private const float ResultLookHeight = 0.15f;

    /// <summary>Distance of the camera from the vehicle while the vehicle rolls out after the race, in metres.</summary>
    private const float RollOutDistance = 9.2f;

    /// <summary>Distance of the camera from the vehicle while the result is shown, in metres.</summary>
    private const float ResultDistance = 12.5f;

    /// <summary>How long the vehicle is shown without the result, in seconds. A tap opens the result sooner.</summary>
    private const float RollOutTime = 1.1f;

    /// <summary>
    /// The camera looks at a point between the player and the opponent. This is its distance from the player, as a fraction of the distance
    /// between them.
    /// </summary>
    private const float TowardOpponent = 0.44f;

    /// <summary>
    /// The camera keeps an opponent in the frame up to this distance, in metres. Farther away, the camera returns to the player alone, and
    /// at twice this distance it ignores the opponent.
    /// </summary>
    private const float MaxGap = 5;

    /// <summary>How far the camera moves back for each metre that the opponent is behind, in metres.</summary>
    private const float BackPerMetre = 1;

    /// <summary>
    /// Camera angles before the race. The camera shows the vehicle, which rears up, more from the side than during the race.
    /// </summary>
    private static readonly Vector3 WaitingAngles = new(5, 45, -6);

    /// <summary>Time that the camera takes to move from the waiting view to its place behind the vehicle, in seconds.</summary>
    private const float StartTime = 0.9f;

    public CameraFollow? follow;
    public OpponentLane? lane;

    private readonly PageFraming _framing = new();
    private readonly OpenSight _sight = new();
    private bool _races, _isSunk;
    private float _finishBlend, _startBlend;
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
                follow.Transform.Rotation = Maths.FromEuler(WaitingAngles);
                follow.SetTargetDelta(WaitingOffset(Behind), deltaSpeed: 0, now: false);
            }
            return;
        }
        _races = true;
        _isSunk = car.WorldPosition.Y < SunkHeight;
        _startBlend = Math.Min(_startBlend + Time.Delta / StartTime, 1);
        follow.Transform.Rotation = Maths.FromEuler(Maths.Lerp(WaitingAngles, RaceScene.CameraAngles, Maths.Soften(_startBlend)));
        follow.SetTargetDelta(RacingOffset(Behind, lane.OrNone()?.InAir ?? 0), deltaSpeed: 6, now: false);
    }

    private void GoAround(CameraFollow camera)
    {
        _rolled += Time.RealDelta;
        if (_rolled > RollOutTime || MatchRaceResultScreen.Instance is { panelAnims: [{ show: true }, ..] })
            _framing.Follow();
        _finishBlend = Math.Min(_finishBlend + Time.RealDelta / FinishTurnTime, 1);
        var part = Maths.Soften(_finishBlend);
        var isBeside = _isSunk && CarTypeController.Instance is { ItsVictory: false };
        var view = Maths.Lerp(
            RaceScene.CameraAngles,
            isBeside ? RaceScene.CameraAngles with { Y = 0 } : new Vector3(
                ResultPitch + _framing.Left(RollOutPitch - ResultPitch),
                FinishYaw,
                0
            ),
            part
        );
        camera.Transform.Rotation = Maths.FromEuler(view);
        // Turn the coins above the vehicle toward the camera.
        if (_coins == null)
            _coins = Search.First<CoinsPerfect>()?.coinsContent;
        _coins.OrNone()?.Rotation = camera.Transform.Rotation;
        // Make the camera follow almost without delay. The vehicle is still fast and would leave the frame otherwise.
        camera.smoothDamp3D = new Vector3(0.03f);
        camera.SetTargetDelta(
            RaceScene.CameraOffset(
                Maths.Lerp(17, ResultDistance + _framing.Left(RollOutDistance - ResultDistance), part),
                ahead: 0,
                up: ResultLookHeight + _framing.Left(RollOutLookHeight - ResultLookHeight),
                view
            ),
            deltaSpeed: 0,
            now: true
        );
        // Hide things between the camera and the vehicle, because a beaten vehicle may stop anywhere, even behind a log.
        if (camera.target.OrNone() is { } car)
            _sight.Clear(camera.Transform.Position, car);
    }

    /// <summary>How far behind the player the camera looks for the opponent, in metres. Negative if the opponent leads.</summary>
    private static float Behind
    {
        get
        {
            if (CarTypeController.Instance is not { CurrentCar: { } car, OpponentCurrentCar: { } opponent })
                return 0;
            var behind = car.WorldPosition.X - opponent.WorldPosition.X;
            return behind * Maths.Clamp01(2 - Math.Abs(behind) / MaxGap);
        }
    }

    /// <param name="behind">How far behind the player the opponent is, in metres.</param>
    public static Vector3 WaitingOffset(float behind) =>
        RaceScene.CameraOffset(from: 15.2f + Back(behind), ahead: 0.4f, up: StartPromptPlace.AreShown ? 0.7f : 2.3f, WaitingAngles)
        + TowardMiddle(behind, 0);

    public static Vector3 RacingOffset(float behind, float inAir) =>
        RaceScene.CameraOffset(from: 15.7f + 5 * inAir + Back(behind), ahead: 0, up: 2.6f) + TowardMiddle(behind, inAir);

    private static float Back(float behind) => BackPerMetre * Math.Max(behind, 0);

    /// <summary>
    /// Offset from the player to the point that the camera looks at. It keeps both vehicles completely in the frame.
    /// </summary>
    private static Vector3 TowardMiddle(float behind, float inAir) =>
        new Vector3(-behind, 0, OpponentLane.OffsetInAir(inAir)) * TowardOpponent;
}
