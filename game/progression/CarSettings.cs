namespace Game;

/// <summary>One vehicle of the roster.</summary>
public class CarSettings
{
    public bool itsWideVehicle;
}
