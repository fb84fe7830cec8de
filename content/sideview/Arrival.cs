namespace GameContent;

/// <summary>
/// Who comes to the flag pole is seen from the front, near by, and hops onto his wheels if he lies on his roof. Who has not come
/// there is seen so beside the result.
/// </summary>
internal sealed class Arrival : Component
{
    private static readonly Shot Front = new(new(5.8f, 1.1f, -9.4f), new(-0.3f, 1.7f, 0), 50);

    /// <summary>Metres beside the car's wheels that the eye looks at while the result is shown, and how much farther away it is.</summary>
    private const float PageHeight = -0.8f, PageReach = 1.2f;

    private const float Rate = 4;

    /// <summary>Of what still parts the eye from the car's place, in a second: a hop is not to shake the picture.</summary>
    private const float Following = 18;

    /// <summary>Of his speed, that a second takes from who has arrived: he stays before the people.</summary>
    private const float Braking = 4.5f;

    /// <summary>Degrees from which on a car does not come to stand by itself.</summary>
    private const float Lying = 50;

    // Metres a second, ahead and up.
    private const float Ahead = 4, Hop = 7;

    // Of what is still to turn, in a second, and the most degrees.
    private const float TurnRate = 7;
    private const float FastestTurn = 420;

    // Seconds
    private const float Shortest = 0.5f, Longest = 1.6f;

    /// <summary>Metres a second: who comes to rest in the air would stay there.</summary>
    private const float Going = 1.2f;

    /// <summary>Metres: it has just come through the board.</summary>
    private const float BehindCar = 4;

    public FinishBoard board = null!;

    private readonly PageFraming _page = new();
    private Vector3 _at, _place;
    private Quaternion _turn;
    private float _lens, _part, _waited;
    private bool _isThere, _hasHopped;

    public void Begin()
    {
        if (_isThere || CarController.Instance is not { } car || CameraMove2D.Instance is not { } view)
            return;
        // The run goes on until he stands.
        CarController.IgnoreGameOverUpsideDown = CarController.IgnoreGameOverVelocity = true;
        LookAt(car, view);
        // On its way around the car the eye would pass through what bursts.
        _part = 1;
        board.Transform.Position = board.Transform.Position with { X = _at.X - BehindCar };
        board.Break(_at);
    }

    private void LookAt(CarController car, CameraMove2D view)
    {
        _isThere = true;
        _at = car.Transform.Position;
        var eye = view.Transform.Child(0);
        _place = eye.Position;
        _turn = eye.Rotation;
        _lens = eye.Get<Camera>()!.FieldOfView;
        view.Enabled = false;
        eye.Get<Jolt>()!.Enabled = false;
    }

    protected override void LateStep()
    {
        if (CarController.Instance is not { } car || CameraMove2D.Instance is not { } view)
            return;
        if (!_isThere && BoardManager.Instance?.CurrentBoardIs(Board.resultPage) == true)
            LookAt(car, view);
        if (!_isThere)
            return;
        _page.Follow();
        _part = Maths.Lerp(_part, 1, Maths.Clamp01(Rate * Time.RealDelta));
        _at = Maths.Lerp(_at, car.Transform.Position, Maths.Clamp01(Following * Time.RealDelta));
        var shot = _page.Of(Front, PageHeight, PageReach);
        view.Transform.Position = _at;
        var eye = view.Transform.Child(0);
        (eye.Position, eye.Rotation) = (Maths.Lerp(_place, _at + shot.Eye, _part), Maths.Slerp(_turn, shot.Rotation, _part));
        eye.Get<Camera>()!.FieldOfView = Maths.Lerp(_lens, shot.View, _part);
    }

    protected override void PhysicsStep()
    {
        // The room behind the pole takes his speed first.
        if (!FinishTrigger.IsDone || CarController.Instance is not { } car)
            return;
        if (_waited > Longest)
        {
            // He stands, or rolls on: a finger that is still down is not to drive him out of the picture.
            car.GameOver(false);
            return;
        }
        var up = car.Transform.Up;
        var lean = MathF.Atan2(-up.X, up.Y) * Maths.ToDegrees;
        if (!_hasHopped && Math.Abs(lean) > Lying)
        {
            _hasHopped = true;
            _waited = 0;
            car.carRigid.Velocity = new Vector2(Math.Max(car.carRigid.Velocity.X, Ahead), Hop);
        }
        if (!_hasHopped)
        {
            car.carRigid.Velocity *= new Vector2(1 - Braking * Time.Delta, 1);
            if (car.AnyWheelsTouchingSomething)
                _waited += Time.Delta;
            return;
        }
        _waited += Time.Delta;
        if (_waited > Shortest && car.AnyWheelsTouchingSomething)
            _waited = Longest;
        car.carRigid.Velocity = car.carRigid.Velocity with { X = Math.Max(car.carRigid.Velocity.X, Going) };
        car.carRigid.AngularVelocity = Maths.Clamp(-lean * TurnRate, -FastestTurn, FastestTurn);
    }
}
