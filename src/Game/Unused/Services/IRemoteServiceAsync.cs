using System;
using System.Collections.Generic;
using System.Threading.Tasks;

namespace Harrowkin.Remote;

/// <param name="Error">Null unless it went wrong.</param>
public sealed record RemoteResponse<TResult, TError>(TResult? Result, TError? Error);

/// <summary>The files and data of <see cref="IRemoteService"/>, for those who await. The tasks end on the game's thread.</summary>
public interface IRemoteServiceAsync
{
    Task<RemoteResponse<byte[], string>> ReadFile(string fileName);

    Task<RemoteResponse<byte[], string>> UpdateRemoteFile(string fileName, byte[] content);

    /// <summary>A key that does not exist gives neither a result nor an error.</summary>
    Task<RemoteResponse<T, string>> GetPlayerRemoteData<T>(string dataKey);

    /// <inheritdoc cref="GetPlayerRemoteData{T}"/>
    Task<RemoteResponse<string, string>> GetPlayerRemoteData(string dataKey);

    Task<RemoteResponse<bool, string>> SetPlayerRemoteData(IReadOnlyDictionary<string, string> values);

    Task<RemoteResponse<T, string>> GetRemoteConfigData<T>(string dataKey);

    Task<RemoteResponse<string, string>> GetRemoteConfigData(string dataKey);
}

/// <summary>Makes any remote service awaitable.</summary>
public sealed class RemoteServiceAsync(IRemoteService service) : IRemoteServiceAsync
{
    public Task<RemoteResponse<byte[], string>> ReadFile(string fileName)
        => Ask<byte[]>((succeed, fail) => service.ReadFile(fileName, succeed, fail));

    public Task<RemoteResponse<byte[], string>> UpdateRemoteFile(string fileName, byte[] content)
        => Ask<byte[]>((succeed, fail) => service.UpdateRemoteFile(fileName, content, succeed, fail));

    public Task<RemoteResponse<T, string>> GetPlayerRemoteData<T>(string dataKey)
        => Ask<T>((succeed, fail) => service.GetPlayerRemoteData<T>(dataKey, succeed, () => succeed(default), fail));

    public Task<RemoteResponse<string, string>> GetPlayerRemoteData(string dataKey)
        => Ask<string>((succeed, fail) => service.GetPlayerRemoteData(dataKey, succeed, () => succeed(null), fail));

    public Task<RemoteResponse<bool, string>> SetPlayerRemoteData(IReadOnlyDictionary<string, string> values)
        => Ask<bool>((succeed, fail) => service.SetPlayerRemoteData(values, () => succeed(true), fail));

    public Task<RemoteResponse<T, string>> GetRemoteConfigData<T>(string dataKey)
        => Ask<T>((succeed, fail) => service.GetRemoteConfigData<T>(dataKey, succeed, fail));

    public Task<RemoteResponse<string, string>> GetRemoteConfigData(string dataKey)
        => Ask<string>((succeed, fail) => service.GetRemoteConfigData(dataKey, succeed, fail));

    private static Task<RemoteResponse<T, string>> Ask<T>(Action<Action<T?>, Action<string>> ask)
    {
        var answer = new TaskCompletionSource<RemoteResponse<T, string>>();
        ask(result => answer.SetResult(new(result, null)), error => answer.SetResult(new(default, error)));
        return answer.Task;
    }
}
