namespace Game;

/// <summary>One vehicle of the roster.</summary>
public class CarSettings
{
    /// <summary>Of the template: "Cars/" and this.</summary>
    public string name = "";
    public float speedMultiplier = 1;
    public float weight = 1000;

    /// <summary>Mass in play in place of the weight, when above 1.</summary>
    public float weightCustomForGame = -1;
    public bool itsWideVehicle;
    public float addMoreBoostFactor = 1;

    public bool CanAddMoreBoost => addMoreBoostFactor > 1.005f;
}
