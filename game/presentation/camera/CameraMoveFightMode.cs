/*
 * Replaces the view of CameraMove with one aimed at the point between the fighters.
 * FirstFrameRoutine waits for the other managers and the listed boards, finds the fighters through
 * PickTargets, puts the camera at the start of the first curves and then starts the state
 * sequence. From then on, each late step recomputes the midpoint, lets StepState update the offset
 * and speed, and eases the camera toward midpoint plus offset. PickTargets runs again if a target
 * disappears.
 */
namespace Game;

/// <summary>
/// The camera of the fight, which shows both fighters. It makes two movements along curves: one when the scene opens, and one when the
/// fight starts.
/// </summary>
public sealed class CameraMoveFightMode : Component
{
    public enum State
    {
        none = 0,
        startSceneTranslation = 1,
        playMenu = 2,
        startGameplayTranslation = 3,
        gameplay = 4,
        endGameplay = 5,
    }

    private const double Patience = 0.1;
    private const float SlowDown = 8;

    /// <summary>
    /// The camera's progress gradually approaches this value. It is slightly more than 1, so that the progress actually reaches 1.
    /// </summary>
    private const float EasingEnd = 1.01f;

    private static readonly Vector3 CutscenePlace = new(0, 6, -8);

    private static CameraMoveFightMode? _instance;

    public float speed = 3;

    // Curves that give the camera's offset from the point that it looks at, during its movement at the start of the scene:
    public Curve startSceneTranslationX = Curve.Flat((0, 0), (1, 0));
    public Curve startSceneTranslationY = Curve.Flat((0, 0), (1, 0));
    public Curve startSceneTranslationZ = Curve.Flat((0, 0), (1, 0));
    public float startSceneTranslationSpeed;
    public Curve startGameplayTranslationX = Curve.Flat((0, 0), (1, 0));
    public Curve startGameplayTranslationY = Curve.Flat((0, 0), (1, 0));
    public Curve startGameplayTranslationZ = Curve.Flat((0, 0), (1, 0));
    public float startGameplayTranslationSpeed;

    public Vector3 deltaLookAt;
    public Board[] waitOnBoards = [];

    /// <summary>While this is true, the camera waits before it makes its first movement.</summary>
    public bool freezeAnimation = true;

    private State _state;
    private float _currentSpeed;
    private Transform?[] _targets = [];
    /// <summary>
    /// While this is false, LateStep does nothing. SetTarget leaves it unchanged, so a target set
    /// before PickTargets finishes is overwritten.
    /// </summary>
    private bool _isTargetInitialized;
    private float _cameraAnimationFactor;
    private Vector3 _deltaPos;
    private Vector3 _targetPos;

    public static CameraMoveFightMode? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>The point in the middle between the fighters.</summary>
    public Vector3 GetTargetPos
    {
        // Needs at least one target, because the sum is divided by their count. After SetTarget,
        // the result is that single target's position.
        get
        {
            var sum = Vector3.Zero;
            foreach (var target in _targets)
                sum += target!.Position;
            return sum / _targets.Length;
        }
    }

    public bool IsWaitingBoard() => BoardManager.Instance is { } boards && Array.IndexOf(waitOnBoards, boards.CurrentBoard) >= 0;

    protected override IEnumerator FirstFrameRoutine()
    {
        _state = State.none;
        _currentSpeed = speed;
        yield return Wait.RealSeconds(Patience);
        while (NewCarCounterManager.Instance is null)
            yield return Wait.RealSeconds(Patience);
        while (CameraMove.Instance is null)
            yield return Wait.RealSeconds(Patience);
        CameraMove.Instance.Cam.Enabled = false;
        if (waitOnBoards.Length > 0)
        {
            do
                yield return null;
            while (IsWaitingBoard());
        }
        yield return StartRoutine(PickTargets());
        _targetPos = GetTargetPos;
        _cameraAnimationFactor = 0;
        _deltaPos = At(startSceneTranslationX, startSceneTranslationY, startSceneTranslationZ);
        // Placed directly instead of eased. The state is still none, so LateStep leaves the camera
        // here until the pause below is over.
        Transform.Position = _targetPos + _deltaPos;
        Transform.LookAt(_targetPos + deltaLookAt);
        yield return Wait.RealSeconds(0.33);
        _state = State.startSceneTranslation;
        _currentSpeed = startSceneTranslationSpeed;
    }

    private IEnumerator PickTargets()
    {
        // Searches once per frame until two fighters exist. The flag is set only after the array
        // is filled, because LateStep uses the targets as soon as the flag is true.
        while (!_isTargetInitialized)
        {
            var fighters = Search.All<FighterController>();
            yield return null;
            if (fighters.Count < 2)
                continue;
            _targets = [fighters[0].Trans, fighters[1].Trans];
            _isTargetInitialized = true;
        }
    }

    public void SetTarget(Transform newTarget) => _targets = [newTarget];

    protected override void LateStep()
    {
        if (!_isTargetInitialized)
            return;
        if (Array.Exists(_targets, static target => target == null))
        {
            // Cleared before the search starts, so that the next late steps return early instead
            // of starting a second search.
            _isTargetInitialized = false;
            StartRoutine(PickTargets());
            return;
        }
        _targetPos = GetTargetPos;
        if (_state == State.none)
            return;
        StepState();
        Transform.Position = Maths.Lerp(Transform.Position, _targetPos + _deltaPos, Time.Delta * _currentSpeed);
        Transform.LookAt(_targetPos + deltaLookAt);
    }

    private void StepState()
    {
        switch (_state)
        {
            // While frozen, no case matches, so the progress stands still and the camera keeps its
            // current offset.
            case State.startSceneTranslation when !freezeAnimation:
                StepAlong(startSceneTranslationX, startSceneTranslationY, startSceneTranslationZ, State.playMenu);
                break;
            case State.playMenu when GameManager.inGameplay:
                // StepAlong has left the progress at 0, so the second set of curves starts from
                // its beginning.
                _currentSpeed = startGameplayTranslationSpeed;
                _state = State.startGameplayTranslation;
                break;
            case State.startGameplayTranslation:
                StepAlong(startGameplayTranslationX, startGameplayTranslationY, startGameplayTranslationZ, State.gameplay);
                break;
            case State.gameplay when !GameManager.inGameplay:
                _currentSpeed = speed;
                _state = State.endGameplay;
                break;
            case State.endGameplay:
                // The floor of 0 matters because a negative speed would push the camera away from
                // its goal. Starting from 3, it is reached in 0.375 seconds, and after that this
                // class only turns the camera.
                _currentSpeed = Math.Max(_currentSpeed - SlowDown * Time.Delta, 0);
                break;
        }
    }

    private void StepAlong(Curve x, Curve y, Curve z, State next)
    {
        // Covers a share of the remaining progress each frame, so the movement slows toward its
        // end. From 0 it passes 1 after about 4.6 seconds, the natural logarithm of 101.
        // _currentSpeed doesn't change that time, only how closely the camera follows the moving
        // offset.
        _cameraAnimationFactor += (EasingEnd - _cameraAnimationFactor) * Maths.Clamp01(Time.Delta);
        _deltaPos = At(x, y, z);
        if (_cameraAnimationFactor <= 1)
            return;
        _cameraAnimationFactor = 0;
        _currentSpeed = speed;
        _state = next;
    }

    private Vector3 At(Curve x, Curve y, Curve z) =>
        new(x.At(_cameraAnimationFactor), y.At(_cameraAnimationFactor), z.At(_cameraAnimationFactor));

    /// <summary>Moves the camera around the fighters after a knock-out.</summary>
    public void EnableFinalCutscene(Transform targetTrans)
    {
        deltaLookAt = Vector3.Zero;
        Transform.LocalPosition = CutscenePlace;
        // Change the state now. A quick fight may end during the camera's opening movement, which would otherwise continue.
        _state = State.endGameplay;
        // StepState lowers this to 0 again, so the easing toward the last curve offset soon stops
        // and no longer pulls the camera from its cutscene place.
        _currentSpeed = speed;
        if (Above<Rotate>() is { } spinner)
            spinner.Enabled = true;
    }
}
