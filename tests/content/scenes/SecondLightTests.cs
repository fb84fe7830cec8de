/*
 * Checks that each place's light is its course's OtherLight, or else the OtherSeason weather,
 * passed through Later(version).
 */
using GameContent;

namespace Content.Tests.Scenes;

public class SecondLightTests
{
    [Fact]
    public void Another_edition_keeps_its_own_light_when_a_place_comes_again()
    {
        foreach (var (course, version) in DriverWorld.Earth.Places)
            Assert.Equal((course.OtherLight ?? course.OtherSeason!.Weather).Later(version), course.LightOf(version));
    }
}
