namespace GameContent;

/// <summary>Keeps the statue in line with the selected vehicle.</summary>
internal sealed class VehicleStatue : SelectedCarListener
{
    public SuperheroActivator statues = null!;

    public override void SelectedCar(CarSettings car)
    {
        // The component checks the selection whenever it is enabled.
        statues.Enabled = false;
        statues.Enabled = true;
    }
}
