using System.Collections.Generic;
using System.IO;
using System.Threading.Tasks;
using Harrowkin.Remote;
using Nimbril;
using Xunit;

namespace Game.Tests.Services;

public sealed class RemoteServiceTests : GameTest
{
    private readonly RemoteServiceAsync _service = new(new LocalRemoteService());

    private (T? Result, bool HasFailed) Await<T>(Task<RemoteResponse<T, string>> request)
    {
        Step();
        Assert.True(request.IsCompleted);
        return (request.Result.Result, request.Result.Error is not null);
    }

    [Fact]
    public void A_players_value_comes_as_text_or_typed_and_a_missing_one_is_no_failure()
    {
        Assert.Equal((true, false), Await(_service.SetPlayerRemoteData(new Dictionary<string, string> { ["n"] = "7", ["t"] = "A,B" })));
        Assert.Equal((7, false), Await(_service.GetPlayerRemoteData<int>("n")));
        Assert.Equal(("A,B", false), Await(_service.GetPlayerRemoteData("t")));
        Assert.Equal((0, true), Await(_service.GetPlayerRemoteData<int>("t")));
        Assert.Equal((null, false), Await(_service.GetPlayerRemoteData("other")));
    }

    [Fact]
    public void A_file_comes_back_and_stays_in_its_folder_whatever_its_name()
    {
        Assert.True(Await(_service.ReadFile("../up")).HasFailed);
        Await(_service.UpdateRemoteFile("../up", [1, 2]));
        Assert.Equal([1, 2], Await(_service.ReadFile("../up")).Result);
        Assert.Single(Directory.GetFiles(FileHelper.GetPath("RemoteFiles")));
    }
}
