namespace GameContent;

/// <summary>Makes the golden statue show the vehicle that the player has selected.</summary>
internal sealed class VehicleStatue : SelectedCarListener
{
    public SuperheroActivator statues = null!;

    public override void SelectedCar(CarSettings car)
    {
        // Switch the component off and on again, because it only checks the selected vehicle when it is enabled.
        statues.Enabled = false;
        statues.Enabled = true;
    }
}
