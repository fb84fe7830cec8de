using System.Globalization;

namespace Game;

/// <summary>
/// Throws one car after another. The finger pulls back the pouch with the car in it. When released, the pouch snaps forward and the car
/// flies where its nose points. If the mission is not won with the last car, it is lost.
/// </summary>
public sealed partial class SlingshotController : Component
{
    /// <summary>While the player touches the pouch, it is pulled back at least this far, in metres.</summary>
    private const float MinPull = 5;

    private const float Arrived = 0.66f;

    /// <summary>The pouch stops when it is closer to its rest position than this, in metres.</summary>
    private const float AtRest = 0.05f;

    /// <summary>How far the released pouch moves beyond its rest position, as a fraction of the distance by which it was pulled.</summary>
    private const float Overshoot = 0.5f;

    private static SlingshotController? _instance;

    public bool debug;

    /// <summary>The rubber band. The pouch is at its middle point, which has the index 1.</summary>
    public LineRenderer? line;

    public Transform? slingshotHandle;

    /// <summary>Holds the car while the band is pulled. The car is thrown in the direction of this object's x axis.</summary>
    public Transform? carParent;

    /// <summary>How far the rubber band can be pulled.</summary>
    public float maxSlingshotLength = 22;

    /// <summary>How fast the pouch snaps forward when released.</summary>
    public float phase0Speed = 3;

    /// <summary>How fast the pouch swings back after it has snapped forward.</summary>
    public float phase1Speed = 4;

    /// <summary>Force that throws the car when the band is pulled as far as it can be.</summary>
    public float slingshotForce;

    /// <summary>Takes the force from a curve, by the level of the engine upgrade, instead of the fixed value.</summary>
    public bool useSlingshotForceCurve;

    /// <summary>Force that throws the car when the band is fully pulled, by the level of the engine upgrade.</summary>
    public Curve slingshotForceCurve = Curve.Flat((0, 111000), (200, 444000));

    /// <summary>The cars in the order in which they are thrown.</summary>
    public CarSlingshotController[] cars = [];

    public StartSlingshotButton? startSlingshotButton;
    public TextMesh? slingshotTxt;

    /// <summary>While this is true, the player can't shoot.</summary>
    public bool blockInput;

    private Vector3 linePos0;
    private Vector3 linePos0ForDistance;
    private float maxSlingshotLengthForDistance;
    private Vector3 currentLinePos;
    private Vector3 phase0Pos;
    private bool pointerDown;
    private Quaternion _level;
    private bool phase0;
    private int _shownPercent;
    private CarSlingshotController? currentCarOnSlingshot;

    public static SlingshotController? Instance => SceneSingleton.Find(ref _instance);

    public int currentCarIndex { get; private set; }

    public int carsCount => cars.Length;

    public CarSlingshotController? CurrentCar
    {
        get
        {
            if (cars.Length == 0)
                return null;
            currentCarIndex = Math.Min(currentCarIndex, cars.Length - 1);
            return cars[currentCarIndex].OrNone();
        }
    }

    private static LiveOpsManager? Missions => LiveOpsManager.Instance;

    protected override void OnCreated() => LevelSelectController.LevelLoadedEvent += HandleLevelLoaded;

    protected override void OnDestroyed() => LevelSelectController.LevelLoadedEvent -= HandleLevelLoaded;

    protected override void OnFirstFrame()
    {
        linePos0 = currentLinePos = line![1];
        _level = slingshotHandle!.Rotation;
        linePos0ForDistance = linePos0 - new Vector3(MinPull, 0, 0);
        maxSlingshotLengthForDistance = maxSlingshotLength - MinPull;
        Enabled = false;
        CameraMove2D.Instance?.SetState(CameraMove2D.State.slingshotSceneStart);
    }

    public void OnSlingshotDown()
    {
        if (blockInput)
            return;
        if (currentCarOnSlingshot != null)
        {
            if (currentCarOnSlingshot.afterJump)
                return;
            Seat(currentCarOnSlingshot);
            GameManager.Instance?.StartGameplay();
            CameraMove2D.Instance?.SetState(CameraMove2D.State.slingshot);
        }
        pointerDown = true;
        Enabled = true;
        startSlingshotButton.OrNone()?.DisableButton();
        Missions?.SetShotGui(false);
        Missions?.SetNormalModeGui(false);
    }

    private void Seat(CarSlingshotController car)
    {
        car.FreezeCar();
        var holder = car.Transform.Parent!;
        holder.Position = carParent!.Position;
        holder.Rotation = carParent.Rotation;
        holder.SetParent(carParent);
        car.Transform.LocalRotation = Quaternion.Identity;
        car.MyPosition = carParent.Position;
    }

    protected override void FrameStep()
    {
        if (pointerDown)
            Draw();
        else if (phase0)
            Snap();
        else
            Return();
    }

    private void Draw()
    {
        if (Camera.Main is not { } camera || CameraMove2D.Instance is not { } view)
            return;
        // Convert the finger's position on the screen to a point in the plane in which the cars move.
        var ray = camera.ScreenRay(PlayerInput.PointerPosition);
        currentLinePos = ray.At((camera.Transform.Position.Z + view.CameraDistanceZ - ray.Origin.Z) / ray.Direction.Z);
        PlacePouch();
        ShowPercent(Maths.Round(GetSlingshotStretch() * 100));
    }

    private void Snap()
    {
        currentLinePos = Maths.Lerp(currentLinePos, phase0Pos, Time.Delta * phase0Speed);
        PlacePouch();
        if (Vector3.Distance(currentLinePos, phase0Pos) < Arrived)
            phase0 = false;
    }

    private void Return()
    {
        currentLinePos = Maths.Lerp(currentLinePos, linePos0, Time.Delta * phase1Speed);
        PlacePouch();
        var left = Vector3.Distance(currentLinePos, linePos0);
        slingshotHandle!.Rotation = Maths.Slerp(_level, slingshotHandle.Rotation, Maths.Clamp01((left - AtRest) / MinPull));
        if (left >= AtRest)
            return;
        line![1] = linePos0;
        Enabled = false;
    }

    private void PlacePouch()
    {
        currentLinePos.Z = linePos0.Z;
        if (pointerDown)
            currentLinePos.X = Math.Min(currentLinePos.X, linePos0.X - MinPull);
        if (Vector3.Distance(currentLinePos, linePos0) > maxSlingshotLength)
            currentLinePos = linePos0 + Maths.Normalise(currentLinePos - linePos0) * maxSlingshotLength;
        line![1] = currentLinePos;
        slingshotHandle!.Position = currentLinePos;
        if (linePos0 != currentLinePos)
            slingshotHandle.Rotation = Maths.LookRotation(linePos0 - currentLinePos);
    }

    private float FullForce =>
        useSlingshotForceCurve ? slingshotForceCurve.At(Car2DParameters.Instance?.engineUpgradeIndex ?? 0) : slingshotForce;

    /// <summary>The force that the car would be thrown with now, or zero while the pouch is not pulled.</summary>
    public Vector2 Push
    {
        get
        {
            if (!pointerDown || currentCarOnSlingshot.OrNone() is not { afterJump: false } car)
                return Vector2.Zero;
            var direction = car.Transform.Right;
            return new Vector2(direction.X, direction.Y) * (FullForce * GetSlingshotStretch());
        }
    }

    /// <summary>How far the slingshot's band is pulled: 0 at the minimum, 1 at the maximum.</summary>
    public float GetSlingshotStretch() =>
        Maths.Clamp01(Vector3.Distance(linePos0ForDistance, currentLinePos) / maxSlingshotLengthForDistance);

    private void ShowPercent(int percent)
    {
        if (slingshotTxt == null || _shownPercent == percent)
            return;
        _shownPercent = percent;
        slingshotTxt.Text = percent.ToString(CultureInfo.InvariantCulture) + "%";
    }

    private void ClearPercent()
    {
        _shownPercent = -1;
        slingshotTxt.OrNone()?.Text = "";
    }

    public void OnSlingshotUp()
    {
        if (!pointerDown || currentCarOnSlingshot.OrNone() is not { afterJump: false } car)
            return;
        var push = Push;
        pointerDown = false;
        // Don't throw the car if no run is in progress or the mission has been won in the meantime. The pouch then returns with the car in
        // it.
        if (blockInput || !GameManager.inGameplay)
            return;
        phase0Pos = linePos0 + (linePos0 - currentLinePos) * Overshoot;
        phase0 = true;
        car.UnFreezeCar();
        car.Transform.Parent!.SetParent(null);
        if (useSlingshotForceCurve)
        {
            phase0Speed = FullForce / 100000;
            phase1Speed = FullForce / 75000;
        }
        car.carRigid.AddForce(push, ForceMode.Force);
        car.afterJump = true;
        car.Enabled = true;
        Missions?.SetSkipGui(true);
        CameraMove2D.Instance?.SetState(CameraMove2D.State.follow);
        SfxManager.Instance?.PlaySound(ClipType.pointsHide);
    }
}
