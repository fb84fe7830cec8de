using GameContent;

namespace Content.Tests.Scenes;

public class LaterRoundLightTests
{
    [Fact]
    public void Returning_places_of_another_edition_keep_their_own_light()
    {
        foreach (var (course, version) in DriverWorld.Earth.Places)
            Assert.Equal((course.OtherLight ?? course.OtherSeason!.Weather).Later(version), course.LightOf(version));
    }
}
