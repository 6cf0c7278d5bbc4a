using System.Linq;
using Engine;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class PopupTitleTests : PopupTest
{
    [Fact]
    public void Each_place_for_a_title_gets_one_ribbon_of_its_own_even_before_it_starts()
    {
        var places = new[] { TextID.Title_Settings, TextID.Title_Restart }.Select(static title =>
        {
            var place = GameObject.CreateRect("Place");
            place.With<SetPopupTitle>(part => part.ParentBoardTitle = place.transform).GetComponent<ISetPopupTitle>()!.SetTitle(title);
            return (Place: place, Title: title);
        }).ToList();
        Step();
        foreach (var (place, title) in places)
            Assert.Equal(Nimbril.TextManager.GetText(title), place.GetComponentsInChildren<UiText>().Single().Text);
    }
}
