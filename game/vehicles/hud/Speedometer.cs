using System.Globalization;
using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// Shows the vehicle's speed. Also announces the speed at the jump, the landing distance and the final distance, once each.
/// </summary>
public sealed class Speedometer : Component
{
    private const float MilesPerKilometre = 0.621371f;

    private static readonly EditionSet MileEditions = new(Thrown.Without(Korvallo), Heroes, Divers, Jumpers, Riders, Quenvoss);

    /// <summary>Cached texts, because the speed changes in nearly every frame.</summary>
    private static readonly Dictionary<(int Speed, string Unit), string> SpeedTexts = [];

    private static Speedometer? _instance;

    public bool lerpIndicator;

    /// <summary>How fast the needle follows the speed.</summary>
    public float lerpIndicatorSpeed = 8;
    public Transform? indicatorParent;

    /// <summary>Angle of the needle in degrees, by the speed in km/h.</summary>
    public Curve speedometerCurve = new();
    public UiText? speedometerTxt;
    public UiText? speedometerTxt2;
    public UiText? speedometerJumpTxt;
    public UiText? speedometerDistanceTxt;
    public UiText? speedometerFinalDistanceTxt;
    public bool showTxt;
    public bool showRawValue;

    private int _shownSpeed = -1;
    private bool _bSetJumpSpeed;
    private bool _bSetLandingDistance;
    private bool _bSetFinalDistance;

    public static Speedometer? Instance => SceneSingleton.Find(ref _instance);

    public static bool UseMPH => MileEditions.HasCurrent;

    /// <summary>The displayed speed, in the edition's unit.</summary>
    public float currentSpeed { get; private set; }

    public float lastSpeed { get; private set; }

    /// <param name="speed">The speed in km/h.</param>
    public static string Tell(float speed) => Format(Convert(speed)) + Unit;

    private static string Unit => UseMPH ? " MPH" : " km/h";

    protected override void OnCreated()
    {
        _instance = this;
        ShowSpeedText(UseMPH ? "0 MPH" : "");
        Write(speedometerJumpTxt, "");
        Write(speedometerDistanceTxt, "");
        Write(speedometerFinalDistanceTxt, "");
    }

    public void SetSpeed(float speed)
    {
        currentSpeed = Math.Abs(Convert(speed));
        // Updates the text only when the rounded speed changes, instead of in every frame.
        var whole = Maths.Round(currentSpeed);
        if (showTxt && whole != _shownSpeed)
        {
            _shownSpeed = whole;
            var unit = showRawValue ? "" : Unit;
            if (!SpeedTexts.TryGetValue((whole, unit), out var text))
                SpeedTexts[(whole, unit)] = text = Format(whole) + unit;
            ShowSpeedText(text);
        }
        if (indicatorParent != null)
        {
            var target = Maths.FromEuler(0, 0, speedometerCurve.At(speed));
            indicatorParent.LocalRotation = lerpIndicator
                ? Maths.Lerp(indicatorParent.LocalRotation, target, Time.Delta * lerpIndicatorSpeed)
                : target;
        }
        lastSpeed = speed;
    }

    public void SetJumpSpeed(float speed)
    {
        if (_bSetJumpSpeed)
            return;
        _bSetJumpSpeed = true;
        _shownSpeed = -1;
        ShowSpeedText(Tell(speed));
    }

    public void SetLandingDistance(float meters) => WriteOnce(ref _bSetLandingDistance, speedometerDistanceTxt, meters);

    public void SetFinalDistance(float meters) => WriteOnce(ref _bSetFinalDistance, speedometerFinalDistanceTxt, meters);

    private static void WriteOnce(ref bool done, UiText? text, float meters)
    {
        if (done)
            return;
        done = true;
        Write(text, Format(meters) + " m");
    }

    private static float Convert(float speed) => UseMPH ? speed * MilesPerKilometre : speed;

    private static string Format(float value) => value.ToString("N0", CultureInfo.InvariantCulture);

    private void ShowSpeedText(string text)
    {
        Write(speedometerTxt, text);
        Write(speedometerTxt2, text);
    }

    private static void Write(UiText? target, string text)
    {
        target.OrNone()?.Text = text;
    }
}
